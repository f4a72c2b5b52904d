/*
 * Drives the popup, the search and the choice of an activity through a test navigator with fake
 * timers and a shared store. The socket, `enterRoom`, the HTTP transport, analytics and the toasts
 * are mocked. The tests play the other side by calling the callbacks that the screens handed to
 * those mocks, and then check the current route, the messages sent or the number of searches.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { modalFindFriendRef } from '#/components/overlay-refs';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { getActivitySuccess } from '#/features/club/club-base/actions';
import * as line from '#/features/club/club-base/connection/connections';
import { enterRoom, type Entry } from '#/features/club/club-base/entering/enter-room';
import type { ClubActivityItem } from '#/features/club/club-base/records';
import { clubReducer } from '#/features/club/club-base/slice';
import { renderInClub } from '#/features/club/club-base/testing/render-in-club';
import { logEvent } from '#/services/analytics';
import { handleInitEnv } from '#/services/club-env';
import { serve, serveFailure } from '#/services/http/fake-server';
import { getCurrentRoute, goBack, navigate, navigationRef } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import ChooseAction from './ChooseAction';
import FindFriendScreen from './FindFriendScreen';
import { ModalFindFriend } from './ModalFindFriend';

// Jest lifts these calls above the imports, so the screens below already receive the mocked
// modules.
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/analytics');
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/features/club/club-base/connection/connections');
jest.mock('#/features/club/club-base/entering/enter-room');

const {
  LIST_ROOM_CLUB_SCREEN,
  FIND_FRIEND_SCREEN,
  CHOOSE_ACTION_SCREEN,
  ROOM_GAME_SCREEN,
  LIST_CONVERSATION_SCREEN,
} = SCREEN_NAME;

const ACTIVITIES: ClubActivityItem[] = [
  { activity: 'guessing_word', title: 'Đoán từ' },
  { activity: 'mini_talk', title: 'Trò chuyện' },
];
const userInfo = { club_user_id: 7, role: 'owner1' } as const;
const entry: Entry = { jitsiToken: 'token', roomInfo: { room: 'r1', users: [userInfo] }, userInfo };

/**
 * Returned by the mocked `enterRoom` as the function that ends a search, so its calls count how
 * often the screen gave one up.
 */
const leave = jest.fn();
/**
 * Each entry holds the arguments of one search: what is sought, who seeks it, and the callbacks
 * for its outcome.
 */
const searches = () => jest.mocked(enterRoom).mock.calls;
/**
 * Takes the callbacks of the latest search, because each new one passes its own. It throws if no
 * search has begun.
 */
const outcome = () => searches().at(-1)![2];

/**
 * Uses the async form of the timer call, so that promises settle between the timers as well.
 */
const pass = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Presses twice, as fast fingers do. */
async function press(name: string) {
  const button = screen.getByRole('button', { name });
  // One `act` around both presses holds back the render, so the second press meets the same button
  // as the first. Actions that must happen once are thereby tested against a double press.
  await act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await pass();
}

/**
 * The screens given as null are mere destinations, of which only the route name is checked. The
 * popup is placed above the navigator, as it belongs to no screen.
 */
async function open() {
  await renderInClub({
    screens: {
      [LIST_ROOM_CLUB_SCREEN]: null,
      [FIND_FRIEND_SCREEN]: FindFriendScreen,
      [CHOOSE_ACTION_SCREEN]: ChooseAction,
      [ROOM_GAME_SCREEN]: null,
      [LIST_CONVERSATION_SCREEN]: null,
    },
    above: <ModalFindFriend />,
  });
  await pass();
}

/**
 * Starts from the lobby, so that there is a screen below the search to go back to.
 */
async function search() {
  await open();
  await act(() => navigate(FIND_FRIEND_SCREEN, { room: 'mini_talk' }));
  await pass();
}

// The store is started once for the whole file, so what a test puts into it stays until something
// replaces it.
beforeAll(() => startStore([{ slices: { ...flagSlices, club: clubReducer } }]));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // The search screen returns this value as its effect's cleanup, so it has to be a function.
  jest.mocked(enterRoom).mockReturnValue(leave);
  // The choice screen calls what each subscription returned when it cleans up. An automatic mock
  // would return undefined and make that throw.
  jest.mocked(line.subscribeSocket).mockReturnValue(() => {});
  // Removes the activities that an earlier test left in the shared store.
  store.dispatch(getActivitySuccess({ data: { activities: [] } }));
});

afterEach(() => jest.useRealTimers());

describe('the popup for finding a partner', () => {
  const show = async (isFromTeam?: boolean) => {
    await act(() => modalFindFriendRef.current?.handleChangeVisible(true, isFromTeam));
    await pass();
  };

  // These tests need an access token, because only members load the activities in advance. It is
  // taken away afterwards, so that the other groups run without it.
  beforeEach(() => handleInitEnv({ globalVariant: { accessToken: 'token' } }));
  afterEach(() => handleInitEnv({}));

  it('tries again to load the activities when it opens, and leads to the search', async () => {
    // The answers are used in order: the early load fails, the load on opening fails too, and the
    // retry button gets the list.
    serveFailure();
    await open();
    serveFailure();
    await show();
    serve(ACTIVITIES);
    await press('Thử lại');
    await press('Tham gia Trò chuyện');
    expect(getCurrentRoute()).toBe(FIND_FRIEND_SCREEN);
    // The outer array must match in length, so this also proves that the double press began a
    // single search. The empty object accepts any callbacks.
    expect(searches()).toMatchObject([[{ activity: 'mini_talk' }, { user: { id: 7 } }, {}]]);
  });

  it.each([
    ["the team's message", true, 'tab_club/nhan_tin/team_ruvi', 'tim_ban_doan_tu'],
    ['the lobby', undefined, 'tab_club', 'ghep_cap_doan_tu'],
  ])('reports to analytics that it was opened from %s', async (_, isFromTeam, ...names) => {
    serve(ACTIVITIES);
    await open();
    await show(isFromTeam);
    await press('Tham gia Đoán từ');
    // The last two columns of the table arrive as one array: first the screen, then the widget.
    const [screen_name, widget_name] = names;
    const fields = expect.objectContaining({ screen_name, widget_name });
    expect(logEvent).toHaveBeenCalledWith('gesture', fields);
  });
});

describe('the search for a partner', () => {
  it('starts again if the learner goes on waiting, and otherwise leads to the lobby', async () => {
    await search();
    await act(() => outcome().onStopped('nobody'));
    await pass();
    await press('Tiếp tục chờ');
    expect(searches()).toHaveLength(2);
    expect(screen.queryByText('Chưa tìm được ai')).toBeNull();

    // Another reason than before, yet the same notice is expected.
    await act(() => outcome().onStopped('failure'));
    await pass();
    await press('Thoát ra sảnh');
    expect(getCurrentRoute()).toBe(LIST_ROOM_CLUB_SCREEN);
    // Returning to the lobby must not begin a third search.
    expect(searches()).toHaveLength(2);
  });

  it('is replaced by the game room when a partner is found', async () => {
    await search();
    await act(() => outcome().onEntered(entry));
    await pass();
    expect(getCurrentRoute()).toBe(ROOM_GAME_SCREEN);
    // Going back skips the search, because the game room took its place in the stack.
    await act(goBack);
    expect(getCurrentRoute()).toBe(LIST_ROOM_CLUB_SCREEN);
    expect(searches()).toHaveLength(1);
  });

  it('stops while the learner is on another screen', async () => {
    await search();
    // The search screen stays mounted below this one. Losing the focus alone has to end the
    // search.
    await act(() => navigate(LIST_CONVERSATION_SCREEN));
    expect(leave).toHaveBeenCalledTimes(1);
    await act(goBack);
    // The first search was ended, so coming back begins a second one.
    expect(searches()).toHaveLength(2);
    await press('Quay lại');
    expect(leave).toHaveBeenCalledTimes(2);
  });
});

describe('the choice of an activity in a room', () => {
  // Plays the server by calling the newest listener whose address ends with `event`. Older ones
  // may belong to a room the screen has since left, as it subscribes anew when the room id
  // changes.
  const tell = (event: string, room: string) => {
    const { calls } = jest.mocked(line.subscribeSocket).mock;
    const [, hear] = calls.findLast(([address]) => address.endsWith(event))!;
    return act(() => (hear as (info: object) => void)({ room }));
  };

  beforeEach(async () => {
    store.dispatch(getActivitySuccess({ data: { activities: ACTIVITIES } }));
    await open();
    await act(() => navigate(CHOOSE_ACTION_SCREEN, entry));
    await pass();
  });

  it('is sent to the room, which then opens with it', async () => {
    jest.mocked(line.sendSocket).mockReturnValue(true);
    // The screen was opened with `r1`. The event moves it to `r2`, which must then appear in both
    // the address and the route's parameters.
    await tell('/exit', 'r2');
    await press('Đoán từ');
    expect(line.sendSocket).toHaveBeenCalledTimes(1);
    expect(line.sendSocket).toHaveBeenCalledWith(
      '/app/ovdiscuss-stream/v2/r2/activity/guessing_word',
    );
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: ROOM_GAME_SCREEN,
      params: {
        roomInfo: { room: 'r2', activity: 'guessing_word' },
        userInfo,
        jitsiToken: 'token',
      },
    });
    // The connection has to survive the change of screens, because the game room goes on using it.
    expect(line.disconnectSocket).not.toHaveBeenCalled();
  });

  it("shows an error and leads back to the lobby if the room can't be reached", async () => {
    // A false result stands for a message that couldn't be sent.
    jest.mocked(line.sendSocket).mockReturnValue(false);
    await press('Đoán từ');
    expect(showError).toHaveBeenCalledTimes(1);
    expect(line.disconnectSocket).toHaveBeenCalled();
    expect(getCurrentRoute()).toBe(LIST_ROOM_CLUB_SCREEN);
  });
});
