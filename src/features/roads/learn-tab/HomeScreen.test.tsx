import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { removeWindow, showWindow } from '#/components/windows/window-stack';
import { clearStage } from '#/features/account/way-in/actions';
import { onUpdateNotiAction } from '#/features/account/notifications/store/actions';
import { notiReducer } from '#/features/account/notifications/store/slice';
import { learnFeed } from '#/features/course/learn-feed/feature';
import {
  updateBranchType,
  updateNavigationToScreen,
} from '#/features/course/learn-feed/store/road-actions';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { navigate } from '#/services/navigation';
import { flagSlices, onUpdateLoadingHome } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import HomeScreen from './HomeScreen';
import { onOpenNoti } from './open-noti';

// Only the focus hook is replaced. With focus fixed at true, the effect that opens the list of
// stages runs without a navigation container.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/navigation', () => ({ navigate: jest.fn() }));
jest.mock('#/components/toasts/toast-facade', () => ({ showError: jest.fn() }));
jest.mock('#/hooks/back-press', () => ({ useBlockBack: () => {} }));
// The real request would use up the replies that are meant for the roads.
jest.mock('#/features/feedback/ratings/requests', () => ({
  onGetStatusRating: () => ({ type: 'NOT_ASKED' }),
}));
jest.mock('./open-noti', () => ({ onOpenNoti: jest.fn() }));
// `mockRoad` is called while the imports still run. That works because function declarations are
// hoisted, and because Jest allows a mock factory to use outer names that begin with `mock`.
jest.mock('#/features/roads/vocabulary-road/home/HomeWordComponent', () => ({
  HomeWordComponent: mockRoad('từ vựng'),
}));
jest.mock('#/features/roads/communication-road/home/SituationHomeWithOnboard', () => ({
  SituationHomeWithOnboard: mockRoad('giao tiếp'),
}));

/**
 * Read at each render, not when the mocks are built, so a test can break a road and repair it
 * again later.
 */
let mockIsBroken = false;

function mockRoad(name: string) {
  return function Road() {
    if (mockIsBroken) throw new Error('A broken road');
    return <Text>{name}</Text>;
  };
}

beforeAll(() => startStore([learnFeed, { slices: { ...flagSlices, noti: notiReducer } }]));

beforeEach(() => {
  jest.clearAllMocks();
  // `clearAllMocks` forgets calls but keeps implementations and queued replies. The reset drops
  // those too, so that a reply left over from one test can't answer a request in the next.
  jest.mocked(transmit).mockReset();
  store.dispatch(logoutUser());
});

/**
 * `setImmediate` fires after the pending promise callbacks. By then the reply has reached the
 * store, and `act` has applied the renders that follow from it.
 */
const settle = () => act(() => new Promise(setImmediate));

async function open() {
  render(
    <Provider store={store}>
      <HomeScreen />
    </Provider>,
  );
  await settle();
}

const branches = [
  { branch_id: 1, branch_type: 'TU_VUNG' },
  { branch_id: 2, branch_type: 'GIAO_TIEP' },
];
/**
 * `useRoad` reacts when this flag turns from false to true. `void` makes the callback return
 * nothing, so `act` stays synchronous.
 */
const pressTab = () =>
  act(() => void store.dispatch(onUpdateLoadingHome({ data: { isLoadingHome: true } })));
const isTabWaiting = () => store.getState().loading.isLoadingHome;

it.each([
  [1, 'từ vựng'],
  [2, 'giao tiếp'],
])('shows the learner’s current road (branch %i)', async (cur_branch_id, road) => {
  // Starts at the opposite value. The reply has no `is_use_asr_offline`, so the false that is
  // expected below must come from the default in `onSuccess`.
  GlobalVariable.asrOffline = true;
  serve({ branches, cur_branch_id });
  await open();
  screen.getByText(road);
  expect(GlobalVariable.asrOffline).toBe(false);
});

// In the second case no branch has the id 9, so `find` gives undefined, no branch type is stored,
// and the screen keeps its reload button although the request succeeded.
it.each([
  ['the roads could not be loaded', serveFailure],
  ['none of the roads is the learner’s', () => serve({ branches, cur_branch_id: 9 })],
])('offers to load again if %s', async (_, answer) => {
  answer();
  await open();
  serve({ branches, cur_branch_id: 1 });
  fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }));
  await settle();
  screen.getByText('từ vựng');
});

it('shows no error for a sign-out, which has its own message', async () => {
  serveFailure(448);
  await open();
  expect(showError).not.toHaveBeenCalled();
});

it("loads again when the tab is pressed, and clears the tab's loading flag even after a failure", async () => {
  serveFailure();
  await open();
  expect(showError).toHaveBeenCalledWith({ title: 'Đã có lỗi xảy ra, bạn thử lại sau nha!' });

  serveFailure();
  pressTab();
  // The flag is still set while the request runs. It is `rest` in `onFail` that clears it before
  // the next check.
  expect(isTabWaiting()).toBe(true);
  await settle();
  expect(isTabWaiting()).toBe(false);

  // This second press works only because the flag went back to false. Setting true over true would
  // not run the effect again.
  serve({ branches, cur_branch_id: 2 });
  pressTab();
  await settle();
  screen.getByText('giao tiếp');
  expect(isTabWaiting()).toBe(false);
});

it.each([
  ['the button', () => fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }))],
  ['the tab', pressTab],
])('reloads a road that has crashed when the learner presses %s', async (_, press) => {
  // React logs errors that a boundary catches. The spy hides that expected noise and is removed
  // straight after the crash, so that later errors show up.
  const quiet = jest.spyOn(console, 'error').mockImplementation(() => {});
  mockIsBroken = true;
  serve({ branches, cur_branch_id: 1 });
  await open();
  screen.getByText(/Đã có lỗi xảy ra/);
  quiet.mockRestore();

  mockIsBroken = false;
  serve({ branches, cur_branch_id: 2 });
  press();
  // The new reply names branch 2. If the first road appeared here, the crashed road would have
  // been mounted again from the old state instead of being loaded afresh.
  expect(screen.queryByText('từ vựng')).toBeNull();
  await settle();
  screen.getByText('giao tiếp');
  expect(isTabWaiting()).toBe(false);
});

it("loads the road of a learner who signs in while a guest's road is open", async () => {
  serve({ branches, cur_branch_id: 1 });
  await open();
  serve({ branches, cur_branch_id: 2 });
  // Clearing the stage takes the road away. `hadRoad` still holds true at that moment, which is
  // how the effect tells this case from the first mount and sends the second request.
  act(() => void store.dispatch(clearStage()));
  await settle();
  screen.getByText('giao tiếp');
});

it('keeps the road to which the learner has switched during the load', async () => {
  let answer: (data: object) => void = () => {};
  // The reply is held back until the test calls `answer`. `load` has then noted that no road was
  // shown, and the switch to GIAO_TIEP makes the comparison in `onSuccess` fail, so branch 1 from
  // the reply is ignored.
  jest.mocked(transmit).mockReturnValueOnce(
    new Promise((resolve) => {
      answer = (data) => resolve({ status: 200, data: { status: 200, data }, headers: {} });
    }),
  );
  await open();
  act(() => void store.dispatch(updateBranchType({ branch_type: 'GIAO_TIEP' })));
  answer({ branches, cur_branch_id: 1 });
  await settle();
  screen.getByText('giao tiếp');
});

it('lets the road that is shown handle a press on the tab', async () => {
  serve({ branches, cur_branch_id: 1 });
  await open();
  pressTab();
  await settle();
  expect(sent()).toHaveLength(1);
  expect(isTabWaiting()).toBe(true);
});

it('opens the list of stages once when a road asks for it', async () => {
  serve({ branches, cur_branch_id: 1 });
  await open();
  const ask = { data: { is_forward_to_stage_screen: 'TU_VUNG' } } as const;
  act(() => void store.dispatch(updateNavigationToScreen(ask)));
  // The effect clears the request in the store before it navigates, so its next run finds no road
  // and returns early.
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith('MAPS_SCREEN');
});

it('opens every tapped push notification once the home screen has settled and no window is open', async () => {
  serve({ branches, cur_branch_id: 1 });
  await open();
  showWindow('offer', { isVisible: true, children: null });
  // Switched on only after `open`, because `settle` needs the real `setImmediate`.
  jest.useFakeTimers();
  const tap = (router_button_tab: string) => {
    const notiData = { data: { router_button_tab } };
    act(() => void store.dispatch(onUpdateNotiAction({ data: { notiData } })));
    return notiData;
  };
  const first = tap('tab_gym');
  act(() => void jest.advanceTimersByTime(1500));
  const second = tap('tab_dict');
  // Each tap has its own timer of 2000 ms. The first, set at 0, fires at 2000, and the second, set
  // at 1500, fires at 3500, which is exactly where the clock stands now. The second tap must not
  // cancel the first.
  act(() => void jest.advanceTimersByTime(2000));
  jest.useRealTimers();
  expect(onOpenNoti).not.toHaveBeenCalled();
  removeWindow('offer');
  await act(async () => {});
  expect(jest.mocked(onOpenNoti).mock.calls).toEqual([[first], [second]]);
  expect(store.getState().noti.notiData).toBeNull();
});
