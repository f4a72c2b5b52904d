import type { RoomInfo } from '#/features/club/club-base/records';

import { isGettingReady, isJudging, secondsLeft } from './room';
import { stayOf, user } from './testing/stay';
import type { Errand } from './turn';

const lan = user(1, 'owner1', { turn_play: 101 });
const nam = user(2, 'owner2', { turn_play: 102 });
const hoa = user(3, 'guest');

const EMPTY: RoomInfo = { room: 'room-1', users: [lan] };
const CHOSEN: RoomInfo = { room: 'room-1', activity: 'guessing_word', users: [lan, nam] };
const BEGUN: RoomInfo = { ...CHOSEN, users: [lan, nam, hoa], start_at: '2024-05-01' };
const CARDS = { learn_data: [{ id: 31 }, { id: 32 }], current_learn_index: 0 };
const NEXT = { ...CARDS, current_learn_index: 1 };
const LAST = { ...CARDS, current_learn_index: 2 };

/** In the middle of a game of words. */
function playing(me: number) {
  const stay = stayOf(me, CHOSEN.users!.length < me ? BEGUN : CHOSEN);
  stay.hear('start', BEGUN);
  stay.hear('data', CARDS);
  stay.hear('time', { room_status: 'playing', time_remaining: 60 });
  stay.done();
  return stay;
}
type Stay = ReturnType<typeof stayOf>;

const READY = { ...CHOSEN, users: [lan, { ...nam, is_ready: true }] };

it.each<[string, Stay, milliseconds: number, (stay: Stay) => unknown]>([
  ['the choice opens', stayOf(1, EMPTY), 1000, ({ room }) => room.choice],
  ['an activity is chosen', stayOf(1, EMPTY), 11_000, (stay) => stay.done()[0]],
  ['nobody comes', stayOf(1, EMPTY), 20_000, ({ room }) => room.patience],
  ['the second player is not ready', stayOf(2, CHOSEN), 10_000, ({ room }) => room.exit],
  ['the first player lets it begin', stayOf(1, READY), 10_000, (stay) => stay.done()[0]],
  ['the answers open', playing(1), 5000, ({ room }) => !secondsLeft(room, 'lock')],
  ['the phase ends', playing(1), 60_000, ({ room }) => !secondsLeft(room, 'phase')],
])('waits until %s', (_, stay, milliseconds, hasCome) => {
  stay.wait(milliseconds - 1);
  expect(hasCome(stay)).toBeFalsy();
  stay.wait(1);
  expect(hasCome(stay)).toBeTruthy();
});

it('counts whole seconds down by the clock, however late its timers run', () => {
  const stay = playing(1);
  stay.wait(1000);
  expect(secondsLeft(stay.room, 'phase')).toBe(59);
  stay.hear('time', { room_status: 'playing', time_remaining: 42 });
  expect(secondsLeft(stay.room, 'phase')).toBe(42);
  expect(stay.room.phase?.length).toBe(60);
});

it('tells the second half from the first, also where the change was missed', () => {
  const stay = playing(3);
  stay.wait(58_000);
  stay.hear('time', { room_status: 'playing', time_remaining: 50 });
  expect(stay.room.phase?.length).toBe(50);
});

it('keeps whoever was ready in the last moment, and asks again where the room is silent', () => {
  const stay = stayOf(2, CHOSEN);
  stay.wait(9999);
  stay.tell({ type: 'startNow' });
  stay.wait(4999);
  expect(stay.room.asked).toBe('ready');
  stay.wait(1);
  expect(stay.room.asked).toBeUndefined();
  expect(secondsLeft(stay.room, 'ready')).toBe(10);
  stay.hear('ready', READY);
  stay.wait(60_000);
  expect(stay.room.exit).toBeUndefined();
  expect(stay.done()).toEqual(['ready/2']);
});

describe('an exit', () => {
  it('of a spectator leaves the game alone', () => {
    const stay = playing(1);
    stay.hear('exit', { ...BEGUN, users: [lan, nam] });
    expect(stay.room).toMatchObject({ phase: { status: 'playing' }, meeting: 'connecting' });
    expect(stay.room.info.users).toHaveLength(2);
  });

  it('of a player ends the game, with the answer that was being revealed', () => {
    const stay = playing(2);
    stay.hear('correct', LAST);
    stay.hear('continue', { users: [{ ...lan, is_continue: true }, nam] });
    stay.hear('exit', { ...EMPTY, users: [{ ...nam, role: 'owner1' }] });
    const waiting = { role: 'owner1', phase: undefined, meeting: undefined, isInvited: false };
    expect(stay.room).toMatchObject({ ...waiting, notice: {}, choice: undefined });
    stay.wait(2999);
    expect(stay.room).toMatchObject({ cards: undefined, isScoreOpen: false, choice: undefined });
    stay.wait(1);
    expect(stay.room).toMatchObject({ notice: undefined, choice: { hasCancel: true } });
  });

  it('before a game leaves the activity, and says nothing', () => {
    const stay = stayOf(1, CHOSEN);
    stay.hear('exit', { ...CHOSEN, users: [lan] });
    stay.wait(3000);
    const { notice, choice, exit } = stay.room;
    expect([notice, choice, exit]).toEqual([undefined, undefined, undefined]);
  });

  it('of a player ends the stay of a spectator', () => {
    const stay = playing(3);
    stay.hear('exit', { ...EMPTY, users: [lan, hoa] });
    expect(stay.room).toMatchObject({ ended: 'Người trong phòng đã thoát', due: undefined });
    expect(stay.done()).toEqual([{ type: 'closeLine' }]);
  });
});

describe('the end of a game', () => {
  it.each([
    ['after', ['skip', 'finish']],
    ['before', ['finish', 'skip']],
  ] as const)('shows the score sheet when it comes %s the last answer', (_, topics) => {
    const stay = playing(1);
    for (const topic of topics) stay.hear(topic, LAST);
    expect(stay.room.isScoreOpen).toBe(true);
    stay.hear('restart', {});
    stay.wait(2000);
    expect(stay.room).toMatchObject({ isScoreOpen: false, cards: undefined });
  });
});

it('moves on at once when the next answer comes while one is revealed', () => {
  const stay = playing(1);
  stay.hear('correct', NEXT);
  stay.wait(500);
  stay.hear('skip', LAST);
  expect(stay.room.cards?.current_learn_index).toBe(1);
  expect(stay.done()).toMatchObject([
    { result: { club_learn_data_id: 31 } },
    {},
    { result: { club_learn_data_id: 32 } },
    {},
  ]);
});

it('shows a spectator the game also where its cards can not be had', () => {
  const stay = stayOf(3, BEGUN);
  expect(stay.room).toMatchObject({ isLoading: true, meeting: 'connecting' });
  stay.tell({ type: 'cards' });
  expect(stay.room.isLoading).toBe(false);
  stay.hear('correct', NEXT);
  stay.wait(2000);
  expect(stay.room.cards?.current_learn_index).toBe(1);
});

describe('how the game stood when it was asked for', () => {
  const results = (stay: Stay) =>
    stay.done().flatMap((errand) => {
      const { type, result } = errand as Partial<Extract<Errand, { type: 'saveResult' }>>;
      return type === 'saveResult' ? [result!.club_learn_data_id] : [];
    });

  /** The line is back, and the cards are on their way. */
  function comeBack(info = BEGUN) {
    const stay = playing(1);
    stay.tell({ type: 'lineLost' });
    stay.hear('join', info);
    return stay;
  }

  it('brings no word back that has been answered since', () => {
    const stay = comeBack();
    stay.hear('correct', NEXT);
    stay.wait(2000);
    stay.tell({ type: 'cards', message: CARDS });
    expect(stay.room.cards?.current_learn_index).toBe(1);
    stay.hear('skip', LAST);
    expect(results(stay)).toEqual([31, 32]);
  });

  it('begins no game anew that has ended since', () => {
    const stay = comeBack();
    stay.hear('restart', {});
    stay.tell({ type: 'cards', message: NEXT });
    expect(stay.room.cards).toBeUndefined();
  });

  it.each<[string, RoomInfo, (stay: Stay) => void, number[]]>([
    ['by the room', BEGUN, (stay) => stay.hear('correct', LAST), [31, 32]],
    ['by the reply', BEGUN, (stay) => stay.tell({ type: 'cards', message: NEXT }), [31]],
    [
      'except where a word may have gone by between the halves',
      { ...BEGUN, users: [user(1, 'owner2', { turn_play: 101 }), user(2, 'owner1')] },
      (stay) => stay.hear('correct', LAST),
      [32],
    ],
    [
      'but for topics, which nobody answers',
      { ...BEGUN, activity: 'mini_talk' },
      (stay) => stay.tell({ type: 'cards', message: NEXT }),
      [],
    ],
  ])('has the answers saved that were missed, %s', (_, info, tell, saved) => {
    const stay = comeBack(info);
    tell(stay);
    expect(results(stay)).toEqual(saved);
  });

  it('counts a game once that was over before the line was back', () => {
    const stay = comeBack(CHOSEN);
    stay.tell({ type: 'cards', message: LAST });
    stay.tell({ type: 'lineLost' });
    stay.hear('join', CHOSEN);
    const isSummary = (errand: unknown) => (errand as Errand).type === 'saveSummary';
    expect(stay.room.isScoreOpen).toBe(true);
    expect(stay.done().filter(isSummary)).toMatchObject([{ summary: { turn_play: 101 } }]);
  });
});

it('passes over records that lack what they tell of', () => {
  const stay = playing(1);
  const before = stay.room;
  for (const topic of ['join', 'start', 'exit', 'switch', 'ready', 'score', 'correct'] as const) {
    stay.hear(topic, {});
  }
  stay.hear('time', {});
  stay.hear('data', {});
  expect(stay.room).toMatchObject({ ...before, due: expect.anything() });
  expect(isJudging(stay.room)).toBe(true);
  expect(stay.done()).toEqual([]);
});

describe('a lost line', () => {
  /** The line is open again, and "join" has gone out. */
  function lose(stay: Stay) {
    stay.tell({ type: 'lineLost' });
    stay.wait(2999);
    expect(stay.done()).toEqual([]);
    stay.wait(1);
    expect(stay.done()).toEqual([{ type: 'openLine' }]);
  }

  it('is opened again until the room answers', () => {
    const stay = playing(1);
    lose(stay);
    lose(stay);
    stay.wait(20_000);
    expect(stay.done()).toEqual([{ type: 'openLine' }]);
    expect(stay.room.isAway).toBe(true);
    stay.hear('join', BEGUN);
    stay.wait(60_000);
    expect(stay.done()).toEqual([{ type: 'loadCards' }]);
  });

  it('leaves a game that goes on as it was', () => {
    const stay = playing(2);
    lose(stay);
    // The room says that the old line is gone, and only then takes the learner in again.
    stay.hear('exit', EMPTY);
    stay.hear('join', { ...BEGUN, users: [lan] });
    stay.hear('join', BEGUN);
    expect(stay.room).toMatchObject({ isAway: false, phase: { status: 'playing' } });
    stay.tell({ type: 'cards', message: NEXT });
    expect(stay.room.cards?.current_learn_index).toBe(1);
    expect(stay.done()).toMatchObject([{ type: 'loadCards' }, { type: 'saveResult' }]);
  });

  it('finds out about a game that has begun meanwhile', () => {
    const stay = stayOf(2, READY);
    lose(stay);
    stay.hear('join', BEGUN);
    expect(stay.room.meeting).toBe('connecting');
    expect(stay.done()).toMatchObject([{}, /^data /, 'time/guessing_word']);
  });

  it('ends a game that is over, and the two can play again', () => {
    const stay = playing(1);
    lose(stay);
    const users = [
      { ...nam, role: 'owner1' as const },
      { ...lan, role: 'owner2' as const },
    ];
    stay.hear('join', { ...EMPTY, users });
    expect(stay.room).toMatchObject({ role: 'owner2', phase: undefined });
    // Nobody has left but the learner.
    expect(stay.room.notice?.title).toBe('Kết nối của bạn bị gián đoạn');
    stay.hear('start', { ...CHOSEN, users });
    expect(isGettingReady(stay.room)).toBe(true);
  });

  it.each([
    ['goes on for a spectator while the same two are there', [lan, nam, hoa], false],
    ['gives no spectator the place of a player', [lan, user(3, 'owner2')], true],
  ])('%s', (_, users, isOver) => {
    const stay = stayOf(3, { ...CHOSEN, users: [lan, nam, hoa] });
    lose(stay);
    stay.hear('join', { ...CHOSEN, users });
    expect([stay.room.role, !!stay.room.ended]).toEqual(['guest', isOver]);
  });

  it('lets the room know of a microphone that was switched off meanwhile', () => {
    const stay = playing(1);
    lose(stay);
    stay.tell({ type: 'switchMic' });
    stay.done();
    stay.hear('join', BEGUN);
    expect(stay.done()).toEqual([{ type: 'loadCards' }, 'change_mic_status/1']);
  });
});

it('does nothing more for whoever leaves', () => {
  const stay = playing(1);
  stay.tell({ type: 'leave', to: 'back' });
  stay.hear('finish', {});
  stay.tell({ type: 'leave', to: 'lobby' });
  expect(stay.room).toMatchObject({ exit: 'back', meeting: undefined, due: undefined });
  expect(stay.done()).toEqual([{ type: 'closeLine' }]);
});
