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

/** A user's stay, in the middle of a word game. */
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
  [
    'asks the first player to choose an activity after 1 s',
    stayOf(1, EMPTY),
    1000,
    ({ room }) => room.choice,
  ],
  [
    'chooses an activity for the first player after another 10 s',
    stayOf(1, EMPTY),
    11_000,
    (stay) => stay.done()[0],
  ],
  [
    'asks after 20 s whether a player without a partner wants to go on waiting',
    stayOf(1, EMPTY),
    20_000,
    ({ room }) => room.patience,
  ],
  [
    "sends away a second player who isn't ready after 10 s",
    stayOf(2, CHOSEN),
    10_000,
    ({ room }) => room.exit,
  ],
  [
    'starts the game for the first player after 10 s',
    stayOf(1, READY),
    10_000,
    (stay) => stay.done()[0],
  ],
  [
    'lets the first player judge answers after 5 s',
    playing(1),
    5000,
    ({ room }) => !secondsLeft(room, 'lock'),
  ],
  [
    'ends the phase when its time is over',
    playing(1),
    60_000,
    ({ room }) => !secondsLeft(room, 'phase'),
  ],
])('%s', (_, stay, milliseconds, hasCome) => {
  stay.wait(milliseconds - 1);
  expect(hasCome(stay)).toBeFalsy();
  stay.wait(1);
  expect(hasCome(stay)).toBeTruthy();
});

it("asks the first player for an activity if the partner's choice hasn't reached the room", () => {
  const stay = stayOf(1, CHOSEN);
  stay.hear('join', { ...CHOSEN, activity: '' });
  stay.wait(3000);
  expect(stay.room.choice).toEqual({ hasCancel: true });
});

it('counts down, and corrects the countdown when the room sends the remaining time', () => {
  const stay = playing(1);
  stay.wait(1000);
  expect(secondsLeft(stay.room, 'phase')).toBe(59);
  stay.hear('time', { room_status: 'playing', time_remaining: 42 });
  expect(secondsLeft(stay.room, 'phase')).toBe(42);
  expect(stay.room.phase?.length).toBe(60);
});

it('notices that the second half has begun when the room sends more time than was left, even if the break between the halves was missed', () => {
  const stay = playing(3);
  stay.wait(58_000);
  stay.hear('time', { room_status: 'playing', time_remaining: 12 });
  expect(stay.room.phase?.length).toBe(12);
});

it("doesn't lock the answers again if the remaining time arrives nine seconds late", () => {
  const stay = playing(1);
  stay.wait(20_000);
  stay.hear('time', { room_status: 'playing', time_remaining: 49 });
  expect(secondsLeft(stay.room, 'lock')).toBe(0);
});

it("lets the second player say at the last moment that they are ready, and restarts the countdown if the room doesn't answer", () => {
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

describe('when somebody leaves', () => {
  it('continues the game if it was a spectator', () => {
    const stay = playing(1);
    stay.hear('exit', { ...BEGUN, users: [lan, nam] });
    expect(stay.room).toMatchObject({ phase: { status: 'playing' }, meeting: 'connecting' });
    expect(stay.room.info.users).toHaveLength(2);
  });

  it('ends the game if it was a player, even while a word is being revealed', () => {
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

  it("keeps the activity and shows no notice if the game hasn't begun", () => {
    const stay = stayOf(1, CHOSEN);
    stay.hear('exit', { ...CHOSEN, users: [lan] });
    stay.wait(3000);
    const { notice, choice, exit } = stay.room;
    expect([notice, choice, exit]).toEqual([undefined, undefined, undefined]);
  });

  it("ends a spectator's stay if a player has left", () => {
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
  ] as const)('shows the score sheet if "finish" comes %s the last answer', (_, topics) => {
    const stay = playing(1);
    for (const topic of topics) stay.hear(topic, LAST);
    expect(stay.room.isScoreOpen).toBe(true);
    stay.hear('restart', {});
    stay.wait(2000);
    expect(stay.room).toMatchObject({ isScoreOpen: false, cards: undefined });
  });
});

it('shows the next word at once if another answer comes during a reveal', () => {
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

it("shows a spectator the game even if its cards couldn't be loaded", () => {
  const stay = stayOf(3, BEGUN);
  expect(stay.room).toMatchObject({ isLoading: true, meeting: 'connecting' });
  stay.tell({ type: 'cards' });
  expect(stay.room.isLoading).toBe(false);
  stay.hear('correct', NEXT);
  stay.wait(2000);
  expect(stay.room.cards?.current_learn_index).toBe(1);
});

describe('after a reconnect', () => {
  const results = (stay: Stay) =>
    stay.done().flatMap((errand) => {
      const { type, result } = errand as Partial<Extract<Errand, { type: 'saveResult' }>>;
      return type === 'saveResult' ? [result!.club_learn_data_id] : [];
    });

  /** Returns a player's stay just after a reconnect, while the cards are loading. */
  function comeBack(info = BEGUN) {
    const stay = playing(1);
    stay.tell({ type: 'lineLost' });
    stay.hear('join', info);
    return stay;
  }

  it("doesn't bring back a word that has been answered since", () => {
    const stay = comeBack();
    stay.hear('correct', NEXT);
    stay.wait(2000);
    stay.tell({ type: 'cards', message: CARDS });
    expect(stay.room.cards?.current_learn_index).toBe(1);
    stay.hear('skip', LAST);
    expect(results(stay)).toEqual([31, 32]);
  });

  it("doesn't restart a game that has ended since", () => {
    const stay = comeBack();
    stay.hear('restart', {});
    stay.tell({ type: 'cards', message: NEXT });
    expect(stay.room.cards).toBeUndefined();
  });

  it.each<[string, RoomInfo, (stay: Stay) => void, number[]]>([
    ['when the room sends the next answer', BEGUN, (stay) => stay.hear('correct', LAST), [31, 32]],
    [
      'when the cards have loaded',
      BEGUN,
      (stay) => stay.tell({ type: 'cards', message: NEXT }),
      [31],
    ],
    [
      'except a word that may have been passed over when the players swapped roles',
      { ...BEGUN, users: [user(1, 'owner2', { turn_play: 101 }), user(2, 'owner1')] },
      (stay) => stay.hear('correct', LAST),
      [32],
    ],
    [
      'except for topics, which need no answer',
      { ...BEGUN, activity: 'mini_talk' },
      (stay) => stay.tell({ type: 'cards', message: NEXT }),
      [],
    ],
  ])('saves missed answers %s', (_, info, tell, saved) => {
    const stay = comeBack(info);
    tell(stay);
    expect(results(stay)).toEqual(saved);
  });

  it('counts a game only once if it ended while the learner was away', () => {
    const stay = comeBack(CHOSEN);
    stay.tell({ type: 'cards', message: LAST });
    stay.tell({ type: 'lineLost' });
    stay.hear('join', CHOSEN);
    const isSummary = (errand: unknown) => (errand as Errand).type === 'saveSummary';
    expect(stay.room.isScoreOpen).toBe(true);
    expect(stay.done().filter(isSummary)).toMatchObject([{ summary: { turn_play: 101 } }]);
  });
});

it('ignores messages that lack their content', () => {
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

describe('after the connection was lost', () => {
  /** Loses the connection, and waits until it is being opened again. */
  function lose(stay: Stay) {
    stay.tell({ type: 'lineLost' });
    stay.wait(2999);
    expect(stay.done()).toEqual([]);
    stay.wait(1);
    expect(stay.done()).toEqual([{ type: 'openLine' }]);
  }

  it('reconnects until the room answers', () => {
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

  it.each<[string, Stay]>([
    ['a player in a game', playing(1)],
    ['a player who has been invited to another game', playing(2)],
    ['a player who is alone and choosing an activity', stayOf(1, EMPTY)],
    ['a spectator', playing(3)],
  ])('ends the stay after two minutes, with no other question open: %s', (_, stay) => {
    stay.hear('continue', { users: [{ ...lan, is_continue: true }, nam] });
    stay.wait(1000);
    lose(stay);
    stay.wait(116_999);
    expect(stay.room.ended).toBeUndefined();
    stay.done();
    stay.wait(1);
    expect(stay.room).toMatchObject({
      ended: 'Kết nối của bạn bị gián đoạn',
      choice: undefined,
      patience: undefined,
      isInvited: false,
      due: undefined,
    });
    expect(stay.done()).toEqual([{ type: 'closeLine' }]);
  });

  it('lets a learner go on who is back at the last moment', () => {
    const stay = playing(1);
    lose(stay);
    stay.wait(116_999);
    stay.hear('join', BEGUN);
    stay.wait(60_000);
    expect(stay.room.ended).toBeUndefined();
    // The next loss has two minutes of its own.
    stay.done();
    lose(stay);
    stay.wait(116_999);
    expect(stay.room.ended).toBeUndefined();
  });

  it("doesn't interrupt a game that is still on", () => {
    const stay = playing(2);
    lose(stay);
    // The room first reports that the old connection has left, and then lets the learner in again.
    stay.hear('exit', EMPTY);
    stay.hear('join', { ...BEGUN, users: [lan] });
    stay.hear('join', BEGUN);
    expect(stay.room).toMatchObject({ isAway: false, phase: { status: 'playing' } });
    stay.tell({ type: 'cards', message: NEXT });
    expect(stay.room.cards?.current_learn_index).toBe(1);
    expect(stay.done()).toMatchObject([{ type: 'loadCards' }, { type: 'saveResult' }]);
  });

  it('joins a game that has begun meanwhile', () => {
    const stay = stayOf(2, READY);
    lose(stay);
    stay.hear('join', BEGUN);
    expect(stay.room.meeting).toBe('connecting');
    expect(stay.done()).toMatchObject([{}, /^data /, 'time/guessing_word']);
  });

  it('starts over if the partner has left, even if the room still says when the game began', () => {
    const stay = playing(1);
    lose(stay);
    stay.hear('join', { ...BEGUN, users: [user(1, 'owner1')] });
    expect(stay.room).toMatchObject({ phase: undefined, meeting: undefined });
  });

  it("doesn't go back to a game that was over before, even if the room still says when it began", () => {
    const stay = playing(1);
    const left = { ...BEGUN, users: [lan] };
    stay.hear('exit', left);
    lose(stay);
    stay.hear('join', left);
    expect(stay.room.meeting).toBeUndefined();
    expect(stay.done()).toEqual([]);
  });

  it('ends a game that the room has ended, so that the two can play again', () => {
    const stay = playing(1);
    lose(stay);
    const users = [
      { ...nam, role: 'owner1' as const },
      { ...lan, role: 'owner2' as const },
    ];
    stay.hear('join', { ...EMPTY, users });
    expect(stay.room).toMatchObject({ role: 'owner2', phase: undefined });
    // The other player was there all the time, so the notice doesn't say that they have left.
    expect(stay.room.notice?.title).toBe('Kết nối của bạn bị gián đoạn');
    stay.hear('start', { ...CHOSEN, users });
    expect(isGettingReady(stay.room)).toBe(true);
  });

  it.each([
    ['lets a spectator go on watching the same two players', [lan, nam, hoa], false],
    ["doesn't give a spectator the place of a player", [lan, user(3, 'owner2')], true],
  ])('%s', (_, users, isOver) => {
    const stay = stayOf(3, { ...CHOSEN, users: [lan, nam, hoa] });
    lose(stay);
    stay.hear('join', { ...CHOSEN, users });
    expect([stay.room.role, !!stay.room.ended]).toEqual(['guest', isOver]);
  });

  it('tells the room that the microphone was switched off meanwhile', () => {
    const stay = playing(1);
    lose(stay);
    // The room would switch it back if it heard of this before the learner is in again.
    stay.tell({ type: 'switchMic' });
    expect(stay.done()).toEqual([]);
    stay.hear('join', BEGUN);
    expect(stay.done()).toEqual([{ type: 'loadCards' }, 'change_mic_status/1']);
  });
});

it('does nothing more after the learner has left', () => {
  const stay = playing(1);
  stay.tell({ type: 'leave', to: 'back' });
  stay.hear('finish', {});
  stay.tell({ type: 'leave', to: 'lobby' });
  expect(stay.room).toMatchObject({ exit: 'back', meeting: undefined, due: undefined });
  expect(stay.done()).toEqual([{ type: 'closeLine' }]);
});
