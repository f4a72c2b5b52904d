import { serve, serveFailure, sent } from '#/services/http/fake-server';
import { startStore, store } from '#/store/store';

import * as line from '../connection/connections';
import { ROOM_TOPICS } from '../records';
import { clubReducer } from '../slice';
import { enterRoom, type Goal } from './enter-room';
import { catchUp } from './meanwhile';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('../connection/connections');

const { initSocket, disconnectSocket, sendSocket, subscribeSocket } = jest.mocked(line);

const me = { club_user_id: 7, role: 'owner1' };
const partner = { club_user_id: 8, role: 'owner2' };
const onlooker = { club_user_id: 9, role: 'guest' };

const onEntered = jest.fn();
const onStopped = jest.fn();
/** The listeners of each topic. */
let topics: Map<string, Set<(message: object) => void>>;
/** The calls to the mocked connection, in order. Only a topic's first listener counts. */
let steps: string[];

beforeAll(() => startStore([{ slices: { club: clubReducer } }]));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  topics = new Map();
  steps = [];
  jest.mocked(line.getSessionId).mockReturnValue('phone1');
  disconnectSocket.mockImplementation(() => void steps.push('close'));
  sendSocket.mockImplementation((to) => {
    steps.push(`send ${to.replace('/app/ovdiscuss-stream/v2/', '')}`);
    return true;
  });
  subscribeSocket.mockImplementation((address, hear) => {
    const name = address.replace('/ovtopic-stream/', '');
    const listeners = topics.get(name) ?? new Set();
    if (!listeners.size) steps.push(`hear ${name}`);
    topics.set(name, listeners.add(hear as (message: object) => void));
    return () => {
      listeners.delete(hear as (message: object) => void);
      if (!listeners.size) topics.delete(name);
    };
  });
});

afterEach(() => jest.useRealTimers());

const tell = (name: string, message: object) =>
  [...topics.get(name)!].forEach((hear) => hear(message));

const settle = () => jest.advanceTimersByTimeAsync(10);

function start(goal: Goal) {
  return enterRoom(
    goal,
    { user: { id: 7, age: 'sinh_vien' }, userInfoFromApp: { name: 'Lan', phone: '09' } },
    { onEntered, onStopped },
  );
}

/** Simulates that the latest connection has opened. */
async function connect() {
  await settle();
  const [, callbacks] = initSocket.mock.lastCall!;
  callbacks!.onConnect!();
}

const CARD: Goal = { room: 'r1' };
const SEARCH: Goal = { activity: 'mini_talk' };

/** Before joining a room, the learner listens to all that it may send. */
const JOINING = [...ROOM_TOPICS.map((topic) => `hear r1/${topic}`), 'send r1/join'];

async function inRoom(goal: Goal) {
  if (goal.activity) serve('queue token');
  serve('room token');
  serve([{ activity: 'mini_talk' }]);
  const leave = start(goal);
  await connect();
  if (goal.activity) {
    tell('phone1/matching', { room: 'r1' });
    await connect();
  }
  return leave;
}

it('enters the room of the card that the learner has tapped', async () => {
  await inRoom(CARD);
  expect(sent().map(({ what }) => what.split('/').pop())).toEqual(['auth', 'activity']);
  expect(store.getState().club.activities).toEqual([{ activity: 'mini_talk' }]);
  expect(initSocket.mock.lastCall![0]).toBe('room token');
  expect(steps).toEqual(['close', ...JOINING]);
  expect(sendSocket.mock.lastCall![1]).toMatchObject({ username: 'Lan', room: 'r1' });

  tell('r1/join', {});
  tell('r1/join', { room: 'r1', users: [partner] });
  tell('r1/start', { room: 'r1', activity: 'mini_talk', users: [partner] });
  expect(onEntered).not.toHaveBeenCalled();
  const roomInfo = { room: 'r1', activity: 'guessing_word', users: [partner, me, onlooker] };
  tell('r1/join', roomInfo);
  expect(onEntered.mock.calls).toEqual([[{ jitsiToken: 'room token', roomInfo, userInfo: me }]]);

  // The connection now belongs to the game room's screen, which also gets the messages that came after this
  // record and before it opened.
  await jest.advanceTimersByTimeAsync(20_000);
  expect(steps.filter((step) => !step.startsWith('hear'))).toEqual(['close', 'send r1/join']);
  expect(onStopped).not.toHaveBeenCalled();
  const exit = { room: 'r1', users: [me] };
  tell('r1/join', roomInfo);
  tell('r1/exit', exit);
  expect(catchUp()).toEqual([
    { topic: 'join', message: roomInfo },
    { topic: 'exit', message: exit },
  ]);
  expect([...topics.keys(), ...catchUp()]).toEqual([]);
});

it('finds a partner first, then tells the room which activity the two have chosen', async () => {
  await inRoom(SEARCH);
  expect(steps).toEqual([
    'close',
    'hear phone1/matching',
    'send matching/mini_talk',
    'close',
    ...JOINING,
  ]);
  expect(sendSocket.mock.lastCall![1]).not.toHaveProperty('room');

  const second = { ...me, role: 'owner2' };
  tell('r1/join', { room: 'r1', users: [second] });
  tell('r1/join', { room: 'r1', users: [second, partner, onlooker] });
  await jest.advanceTimersByTimeAsync(20_000);
  expect([onEntered, onStopped].flatMap(({ mock }) => mock.calls)).toEqual([]);
  tell('r1/join', { room: 'r1', users: [second, partner] });
  expect(steps).toContain('send r1/activity/mini_talk');
  expect(onEntered.mock.lastCall![0]).toMatchObject({
    userInfo: second,
    roomInfo: { activity: 'mini_talk' },
  });
});

describe('an attempt to enter a room', () => {
  it.each<[string, string, Goal, () => unknown]>([
    [
      'two others are in the room, but have no activity',
      'over',
      CARD,
      () => tell('r1/join', { room: 'r1', users: [partner, onlooker, me] }),
    ],
    [
      'the room never confirms that the learner is in',
      'failure',
      CARD,
      () => jest.advanceTimersByTimeAsync(10_000),
    ],
    [
      'the room has no name, and never answers',
      'failure',
      { room: '' },
      () => jest.advanceTimersByTimeAsync(10_000),
    ],
    [
      'the partner who was found has left',
      'nobody',
      SEARCH,
      () => jest.advanceTimersByTimeAsync(30_000),
    ],
    ['the connection is lost', 'failure', SEARCH, () => initSocket.mock.lastCall![1]!.onLost!()],
  ])('ends once and closes the connection when %s', async (_, why, goal, happen) => {
    await inRoom(goal);
    await happen();
    expect(onStopped.mock.calls).toEqual([[why]]);
    expect(steps.at(-1)).toBe('close');
    expect(topics.size).toBe(0);
    await jest.advanceTimersByTimeAsync(20_000);
    expect(onStopped).toHaveBeenCalledTimes(1);
  });

  it('ends when nobody is found', async () => {
    serve('queue token');
    start(SEARCH);
    await connect();
    tell('phone1/matching', {});
    expect(onStopped.mock.calls).toEqual([['nobody']]);
    expect(steps.at(-1)).toBe('close');
  });

  it('ends when a request fails', async () => {
    serveFailure();
    start(CARD);
    await settle();
    expect(onStopped.mock.calls).toEqual([['failure']]);
  });
});

it('opens no connection for a learner who leaves while the token is loading', async () => {
  serve('queue token');
  const leave = start(SEARCH);
  leave();
  await settle();
  expect(initSocket).not.toHaveBeenCalled();
  expect(onStopped).not.toHaveBeenCalled();
});
