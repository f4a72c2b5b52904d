import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { popupCompleteMissionRef } from '#/components/overlay-refs';
import { pass } from '#/components/testing/render-in-host';
import { WindowHost } from '#/components/windows/WindowHost';
import { updateStatusAbTestingTuVung } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import {
  actionCheckExternalMissionVoiceoverLearnfeed,
  actionCheckExternalMissionWordLookupLearnfeed,
} from '#/features/course/learn-feed/store/hand-overs';
import { navigate } from '#/services/navigation';
import { actionRenderLearnfeed, flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import PopupCompleteMission from './PopupCompleteMission';

jest.mock('#/services/navigation', () => ({ navigate: jest.fn() }));

beforeAll(() => startStore([learnFeed, { slices: flagSlices }]));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  store.dispatch(
    actionCheckExternalMissionWordLookupLearnfeed({
      data: { isExternalMissionWordLookupLearnfeed: true },
    }),
  );
  store.dispatch(
    actionCheckExternalMissionVoiceoverLearnfeed({
      data: { isExternalMissionVoiceoverLearnfeed: true },
    }),
  );
  store.dispatch(actionRenderLearnfeed({ data: { isRenderLearnFeed: false } }));
  render(
    <Provider store={store}>
      <WindowHost>
        <PopupCompleteMission />
      </WindowHost>
    </Provider>,
  );
});
afterEach(() => jest.useRealTimers());

function show(typeName: string, onLater?: () => void) {
  act(() => popupCompleteMissionRef.current!.onShow({ missionName: 'Tra từ', typeName }, onLater));
  pass(1000);
}
/** The store's flags for the missions in the dictionary and in the dubbing, in this order. */
function flags() {
  const { externalMissionLearnfeed: missions } = store.getState();
  return [
    missions.isExternalMissionWordLookupLearnfeed,
    missions.isExternalMissionVoiceoverLearnfeed,
  ];
}

it.each([
  ['A', 'Về Learn', 'HOME_SCREEN'],
  ['B', 'Về Từ vựng', 'HOME_WORD_SCREEN'],
] as const)(
  'leads learners in group %s of the vocabulary experiment back to their road once the popup has closed',
  (group, button, route) => {
    act(() => {
      store.dispatch(updateStatusAbTestingTuVung({ data: { abTestingTuVung: group } }));
    });
    show('TRA_TU');
    screen.getByText('Bạn đã hoàn thành nhiệm vụ tại Tra từ');
    fireEvent.press(screen.getByText(button));
    expect(flags()).toEqual([true, true]);
    pass(1000);
    expect(flags()).toEqual([false, true]);
    expect(navigate).toHaveBeenCalledWith(route);
    expect(store.getState().render.isRenderLearnFeed).toBe(true);
  },
);

it('clears only the flag of the finished mission when the learner stays', () => {
  const onLater = jest.fn();
  show(' long_tieng', onLater);
  fireEvent.press(screen.getByText('Để sau'));
  expect(flags()).toEqual([true, false]);
  pass(1000);
  expect(onLater).toHaveBeenCalledTimes(1);
  expect(navigate).not.toHaveBeenCalled();
});
