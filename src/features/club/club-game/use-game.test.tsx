import NetInfo from '@react-native-community/netinfo';
import { act, renderHook } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { getActivitySuccess } from '#/features/club/club-base/actions';
import { JitsiContext } from '#/features/club/club-base/club';
import * as line from '#/features/club/club-base/connection/connections';
import { ROOM_TOPICS, type RoomInfo, type RoomTopic } from '#/features/club/club-base/records';
import { clubReducer } from '#/features/club/club-base/slice';
import { clubEnv } from '#/services/club-env';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { startStore, store } from '#/store/store';

import { user } from './testing/stay';
import { useGame } from './use-game';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/features/club/club-base/connection/connections');
jest.mock('#/media/global-audio');

const { initSocket, sendSocket, subscribeSocket, takeOverSocket } = jest.mocked(line);
const closeLine = jest.fn();
const topics = new Map<string, (message: object, isGarbled?: boolean) => void>();

const lan = user(1, 'owner1', { turn_play: 101 });
const nam = user(2, 'owner2', { turn_play: 102 });
const CHOSEN: RoomInfo = { room: 'room-1', activity: 'guessing_word', users: [lan, nam] };
const BEGUN = { ...CHOSEN, start_at: '2024-05-01' };

const club = {
  userInfoFromApp: { id: 3, name: 'Lan' },
  user: { id: 1, age: 'sinh_vien' },
} as ComponentProps<typeof JitsiContext>['value'];

beforeAll(() => startStore([{ slices: { club: clubReducer } }]));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  topics.clear();
  clubEnv.globalVariant = { accessToken: 'token', API_URL: 'https://club.test' };
  sendSocket.mockReturnValue(true);
  jest.mocked(line.holdSocket).mockReturnValue(closeLine);
  subscribeSocket.mockImplementation((address, hear) => {
    topics.set(address, hear as (message: object) => void);
    return () => void topics.delete(address);
  });
});

afterEach(() => jest.useRealTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

const enter = (roomInfo: RoomInfo, userInfo = lan) =>
  renderHook(() => useGame({ jitsiToken: 'pass', roomInfo, userInfo }), {
    wrapper: ({ children }) => <JitsiContext value={club}>{children}</JitsiContext>,
  });

const hear = (topic: RoomTopic, message: object, isGarbled?: boolean) =>
  act(() => topics.get(`/ovtopic-stream/room-1/${topic}`)!(message, isGarbled));

const said = () =>
  sendSocket.mock.calls.map(([to, body]) => [to.replace('/app/ovdiscuss-stream/v2/', ''), body]);

it("changes nothing and shows an error when a press doesn't reach the room", () => {
  const { result } = enter({ ...CHOSEN, activity: '' });
  hear('restart', {});
  sendSocket.mockReturnValue(false);
  const press = () => act(() => result.current.press({ type: 'choose', activity: 'mini_talk' }));
  press();
  expect(result.current.room.choice).toBeTruthy();
  expect(showError).toHaveBeenCalledTimes(1);

  sendSocket.mockReturnValue(true);
  press();
  press();
  expect(result.current.room.choice).toBeUndefined();
  expect(said()).toHaveLength(2);
  expect(showError).toHaveBeenCalledTimes(1);
});

it("chooses an activity for a learner who hasn't chosen, and shows no error if that fails", async () => {
  store.dispatch(getActivitySuccess({ data: { activities: [{ activity: 'mini_talk' }] } }));
  const { result } = enter({ ...CHOSEN, activity: '' });
  sendSocket.mockReturnValue(false);
  serve();
  await wait(11_000);
  expect(said()).toEqual([['room-1/activity/mini_talk', undefined]]);
  expect(result.current.room.choice).toBeTruthy();
  expect(showError).not.toHaveBeenCalled();
});

it('takes a player who enters again in the middle of a game back into it', async () => {
  serve({ learn_data: [{ id: 31 }, { id: 32 }], current_learn_index: 1 });
  const { result } = enter(BEGUN, nam);
  await wait(10);
  const { meeting, cards, isAway } = result.current.room;
  expect([meeting, cards?.current_learn_index, isAway]).toEqual(['connecting', 1, false]);
  // If the game has just begun, its clock waits for the second player.
  expect(said().map(([to]) => to)).toEqual(['room-1/data', 'room-1/time/guessing_word']);
});

it('lets a newcomer wait for a game, even if the room still says when the last one began', () => {
  const newcomer = user(2, 'owner2');
  const { result } = enter({ ...BEGUN, users: [lan, newcomer] }, newcomer);
  expect(result.current.room).toMatchObject({ meeting: undefined, isAway: false });
  expect(said()).toEqual([]);
});

it('saves each answer and the whole game', async () => {
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ details: { ipAddress: '10.0.0.7' } } as never);
  enter(CHOSEN);
  hear('start', BEGUN);
  hear('data', { learn_data: [{ id: 31 }, { id: 32 }] });
  hear('correct', { learn_data: [{ id: 31 }, { id: 32 }], current_learn_index: 1 });
  // Saves that fail are sent again, without an error message over the game.
  serveFailure();
  serve();
  await wait(2000);
  hear('finish', {}, true);
  await wait(10);
  expect(sent()).toHaveLength(2);
  serveFailure();
  serveFailure();
  hear('finish', {});
  await wait(2000);
  expect(showError).not.toHaveBeenCalled();
  const summary = [
    'save_user_summary',
    { turn_play: 101, activity: 'guessing_word', partner_id: [2] },
  ];
  const result = [
    'save_result',
    { club_learn_data_id: 31, role: 'owner1', turn_play: 101, ip: '10.0.0.7' },
  ];
  expect(sent().map(({ what, body }) => [what.split('/').pop(), body])).toMatchObject([
    result,
    result,
    summary,
    summary,
  ]);
});

it('reports every ten seconds that the room is in use, but only if the learner has signed in', async () => {
  enter(CHOSEN);
  serve();
  await wait(10_000);
  expect(sent()).toMatchObject([
    {
      what: 'PUT /ovsocket/ovstream/api/v1/tracking/screen',
      body: {
        version: 'v2',
        activity: 'guessing_word',
        screen_type: 'ROOM_GAME_SCREEN',
        is_playing: false,
      },
    },
  ]);
  clubEnv.globalVariant = {};
  await wait(10_000);
  expect(sent()).toHaveLength(1);
});

it('reconnects after the connection was lost, and cleans up when the learner leaves', async () => {
  const { result, unmount } = enter(CHOSEN);
  expect([...topics.keys()]).toEqual(ROOM_TOPICS.map((topic) => `/ovtopic-stream/room-1/${topic}`));
  const [{ onLost }] = takeOverSocket.mock.lastCall!;
  act(() => onLost!());
  await wait(3000);
  expect(closeLine).toHaveBeenCalledTimes(1);
  const [token, { onConnect } = {}] = initSocket.mock.lastCall!;
  expect(token).toBe('pass');
  onConnect!();
  expect(said()).toMatchObject([['room-1/join', { club_user_id: 1, username: 'Lan' }]]);
  expect(result.current.room.isAway).toBe(true);
  hear('join', CHOSEN);
  expect(result.current.room.isAway).toBe(false);

  unmount();
  expect(closeLine).toHaveBeenCalledTimes(2);
  expect(topics.size).toBe(0);
  expect(jest.getTimerCount()).toBe(0);
});
