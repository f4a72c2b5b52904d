import { configureStore, type Middleware, type PayloadAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';

import { getInfoLevelAction } from '#/features/course/learn-feed/requests';
import { updateFocusTuVung } from '#/features/course/learn-feed/store/actions';
import { stageActions, stageWordsActions } from '#/features/course/learn-feed/store/road-actions';
import { roadSlices } from '#/features/course/learn-feed/store/slice';
import { MediaPlayer } from '#/platform/playback/media-player';
import { navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';

import StageMission from './StageMission';
import VideoRoute from './VideoRoute';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ params: { stage_summary_video: 'chang-1.mp4' } }),
  useIsFocused: () => true,
}));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));
jest.mock('#/services/navigation', () => ({
  navigate: jest.fn(),
  getCurrentRoute: () => undefined,
  navigationRef: { isReady: () => false },
}));

type Asked = Parameters<typeof getInfoLevelAction>[0];
let asked: Asked[];

const listen: Middleware = () => (next) => (action) => {
  if (getInfoLevelAction.match(action)) asked.push(action.payload);
  return next(action);
};

function open(ui: ReactElement, before: PayloadAction<unknown>[]) {
  asked = [];
  const store = configureStore({
    reducer: { ...roadSlices, ...flagSlices },
    // Requests contain callbacks, which this check doesn't allow.
    middleware: (usual) => usual({ serializableCheck: false }).concat(listen),
  });
  before.forEach(store.dispatch);
  render(<Provider store={store}>{ui}</Provider>);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it.each([
  [undefined, 'Nhiệm vụ chặng 2', 1],
  [3, 'Nhiệm vụ chặng 4', 3],
])(
  'after stage %s (by default 1), shows "%s" and leads to the rating of the stage in %i presses',
  (indexStage, heading, presses) => {
    open(<StageMission />, [stageActions.updateSelectedStageId({ data: { indexStage } })]);
    screen.getByText(heading);
    for (let press = 1; press <= presses; press++) {
      expect(navigate).not.toHaveBeenCalled();
      fireEvent.press(screen.getByText('Tiếp tục'));
    }
    expect(navigate).toHaveBeenCalledWith('ROUTE_RATING');
  },
);

describe('the video that sums up a stage', () => {
  const player = () => screen.UNSAFE_queryByType(MediaPlayer);
  const selections = [
    stageActions.updateSelectedLevelId({ data: { levelId: 5 } }),
    stageWordsActions.updateSelectedLevelId({ data: { levelId: 8 } }),
  ];
  const knowledge = [{ required: 'Nghe', detail: 'Nghe hiểu' }];
  const level = {
    mission: [
      { type_learn_symbol: 'hoc_tu', level_mission_user_id: 1 },
      {
        type_learn_symbol: 'danh_gia_chang',
        level_mission_user_id: 2,
        knowledge_next_stage: knowledge,
      },
    ],
  } as const;
  const expectNext = (knowledge_next_stage: object[]) =>
    expect(navigate).toHaveBeenLastCalledWith('KNOWLEDGE_ASSESSMENT_SCREEN', {
      knowledge_next_stage,
    });

  it('can be closed at any time, and passes on what has loaded by then', () => {
    open(<VideoRoute />, selections);
    expect(asked[0]?.data?.level_id).toBe(5);
    fireEvent.press(screen.getByLabelText('Đóng'));
    expectNext([]);

    act(() => asked[0]!.onSuccess!({ ...level, mission: [...level.mission] }));
    expect(screen.queryByText('Tôi đã hiểu')).toBeNull();
    act(() => player()!.props.onEnd?.());
    fireEvent.press(screen.getByText('Tôi đã hiểu'));
    expectNext(knowledge);
  });

  it("is replaced by an error if the level can't be loaded, and shown once it has loaded", () => {
    open(<VideoRoute />, [...selections, updateFocusTuVung({ data: { isFocusTuVung: true } })]);
    act(() => asked[0]!.onFail!({}));
    expect(player()).toBeNull();
    fireEvent.press(screen.getByLabelText('Thử lại'));
    expect(asked.map(({ data }) => data?.level_id)).toEqual([8, 8]);
    act(() => asked[1]!.onSuccess!(undefined));
    expect(player()).not.toBeNull();
  });
});
