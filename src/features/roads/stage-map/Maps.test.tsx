import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import { userReducer } from '#/features/account/accounts/store/slice';
import { updateStatusAbTestingTuVung } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { updateFocusTuVung } from '#/features/course/learn-feed/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { navigate, setRoot } from '#/services/navigation';
import { logoutUser, startStore, store } from '#/store/store';

import Maps from './Maps';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/navigation', () => ({ navigate: jest.fn(), setRoot: jest.fn() }));
jest.mock('#/components/toasts/toast-facade', () => ({ showError: jest.fn() }));

beforeAll(() => startStore([learnFeed, { slices: { user: userReducer } }]));
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(transmit).mockReset();
  GlobalVariable.deviceId = 'phone';
  store.dispatch(logoutUser());
});

const settle = () => act(() => new Promise(setImmediate));

async function open() {
  render(
    <Provider store={store}>
      <Maps />
    </Provider>,
  );
  await settle();
  await settle();
}

const stages = [
  { id: 5, stage_order: 1, name: 'Một', is_lock: false },
  { id: 6, stage_order: 2, name: 'Hai', is_lock: false },
  { id: 7, stage_order: 3, name: 'Ba', is_lock: true },
];

it.each([
  ['A', 'stage', 'HOME_SCREEN'],
  ['A', 'stageWords', 'HOME_WORD_SCREEN'],
  ['B', 'stageWords', 'HOME_WORD_SCREEN'],
] as const)(
  'opens the pressed stage on the right road (experiment group %s, slice "%s")',
  async (group, slice, home) => {
    const isOnlyWords = slice === 'stageWords';
    store.dispatch(updateStatusAbTestingTuVung({ data: { abTestingTuVung: group } }));
    store.dispatch(updateFocusTuVung({ data: { isFocusTuVung: isOnlyWords } }));
    serve({ course_combo_ab_type: group });
    serve({ data: { stages, current_stage_id: 6 } });
    await open();

    const branch = isOnlyWords ? 'TU_VUNG' : undefined;
    expect(sent().map(({ query }) => query.branch_type)).toEqual([branch, branch]);
    expect(store.getState()[slice]).toMatchObject({ selectedStageId: 6, selectedStageIndex: 2 });

    fireEvent.press(screen.getByRole('button', { name: 'Chặng 3: Ba' }));
    expect(navigate).not.toHaveBeenCalled();
    fireEvent.press(screen.getByRole('button', { name: 'Chặng 1: Một' }));
    expect(store.getState()[slice]).toMatchObject({ selectedStageId: 5, selectedStageIndex: 1 });
    expect(navigate).toHaveBeenCalledWith(home);
  },
);

it.each([
  ['the levels and the current stage', 'waits until', [{ id: 9 }], 6],
  ['neither the levels nor a current stage', 'leaves before', [], null],
])(
  'stores %s if the learner %s the stages have loaded',
  async (_, does, levels, selectedStageId) => {
    store.dispatch(updateFocusTuVung({ data: { isFocusTuVung: true } }));
    serve({ levels: [{ id: 9 }], stage_id: 6 });
    let answer = () => {};
    const reply = { status: 200, data: { status: 200, data: { stages, current_stage_id: 6 } } };
    jest
      .mocked(transmit)
      .mockReturnValueOnce(
        new Promise((resolve) => (answer = () => resolve({ ...reply, headers: {} }))),
      );
    await open();
    if (does === 'leaves before') screen.unmount();
    answer();
    await settle();
    expect(store.getState().stageWords).toMatchObject({ levels, selectedStageId });
  },
);

it("shows the names of the communication road's stages, too", async () => {
  serve({});
  serve({ stages: [{ id: 5, stage_name: 'Gọi món' }] });
  await open();
  screen.getByText('Gọi món');
});

it('keeps the stored stages if the server fails, and can still be left', async () => {
  serve({});
  serve({ stages });
  await open();
  screen.unmount();

  serveFailure();
  await open();
  expect(showError).toHaveBeenCalledTimes(1);
  screen.getByText('Hai');

  fireEvent.press(screen.getByRole('button', { name: 'Bắt đầu' }));
  expect(store.getState().user.isFinishOnboard).toBe(true);
  expect(setRoot).toHaveBeenCalledWith('BOTTOM_TAB');
});
