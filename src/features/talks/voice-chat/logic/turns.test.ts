import type { DueEvent } from '#/hooks/due-event';

import type { BotMessage } from '../records';
import type { VoiceChatSettings } from '../types';
import { newTurns, takeTurns, type TurnsEvent } from './turns';

const chats = {
  topic: {
    freesMicAt: 'firstMessage',
    finishesAfter: 500,
    nextHint: 'afterAnyReply',
    refusedAnswer: 'row',
  },
  own: {
    freesMicAt: 'lastMessage',
    finishesAfter: 0,
    nextHint: 'afterAnswer',
    refusedAnswer: 'leave',
  },
  extension: {
    freesMicAt: 'lastMessage',
    finishesAfter: 0,
    nextHint: 'besideAnswer',
    refusedAnswer: 'leave',
  },
  sale: {
    freesMicAt: 'lastMessage',
    finishesAfter: 'voice',
    refusedAnswer: 'leave',
    forgivesErrors: true,
  },
  character: {
    freesMicAt: 'firstMessage',
    finishesAfter: 'voice',
    nextHint: 'atPress',
    refusedAnswer: 'row',
    isTextFirst: true,
    forgivesErrors: true,
  },
} satisfies Record<string, VoiceChatSettings>;
type Kind = keyof typeof chats;

/** How long every voice lasts, in milliseconds. */
const VOICE = 1000;

const says = (content: string, more?: BotMessage): BotMessage => ({
  content,
  audio: `${content}.mp3`,
  ...more,
});
const text = (content: string, more?: BotMessage): BotMessage => ({ content, ...more });
const last = { is_finish_message: true };
const excuse = { usual: 'usual', second: 'second' };

/**
 * Plays a chat on a simulated clock. `missing` says how many searches for a voice fail before it is found.
 */
function stage(kind: Kind = 'topic', missing: Record<string, number> = {}) {
  let turns = newTurns({ settings: chats[kind] });
  let now = 0;
  const timers: Record<string, { of: unknown; at: number; event: TurnsEvent } | undefined> = {};
  const log: string[] = [];

  function wait(name: string, of: object | undefined, due?: DueEvent<TurnsEvent>) {
    if (timers[name]?.of === of) return;
    timers[name] = due && { of, at: now + due.after, event: due.event };
  }

  function look(audio: string): TurnsEvent {
    const left = missing[audio] ?? 0;
    missing[audio] = left - 1;
    if (left <= 0) return { type: 'probed', address: audio };
    return { type: 'probed', isFailed: audio === 'gone.mp3' };
  }

  function tell(event: TurnsEvent) {
    const before = turns;
    turns = takeTurns(turns, event);
    const { due, finishDue, voice, probe } = turns;
    if (voice !== before.voice && voice.audio) log.push(`${now} plays ${voice.audio}`);
    wait('due', due, due);
    wait('finish', finishDue, finishDue);
    const end = { event: { type: 'voiceEnd', play: voice.play }, after: VOICE } as const;
    wait('voice', voice, voice.audio ? end : undefined);
    if (probe && probe !== before.probe) {
      log.push(`${now} asks ${probe.audio}`);
      tell(look(probe.audio));
    }
  }

  const self = {
    log,
    /** Lets time pass: the given milliseconds, or until no timer is left. */
    pass(ms = Infinity) {
      const end = now + ms;
      while (true) {
        const [next] = Object.entries(timers)
          .filter(([, timer]) => timer && timer.at <= end && timer.at < Infinity)
          .sort(([, a], [, b]) => a!.at - b!.at);
        if (!next?.[1]) break;
        const { at, event } = next[1];
        timers[next[0]] = { of: next[1].of, at: Infinity, event };
        now = at;
        tell(event);
        if (now > 1e6) throw new Error('The chat goes on for ever');
      }
      if (ms < Infinity) now = end;
      return self;
    },
    tell(...events: TurnsEvent[]) {
      events.forEach(tell);
      return self;
    },
    open: (...messages: BotMessage[]) =>
      self.tell({ type: 'open' }, { type: 'opened', opening: { messages, hint } }),
    record: (isOn = true) => self.tell({ type: 'recording', isOn }),
    send: () => self.record().record(false).tell({ type: 'take', uri: 'take.wav' }),
    /** A whole turn of the learner, with the tutor's answer. */
    turn: (...messages: BotMessage[]) =>
      self.send().tell(heard('me'), { type: 'answer', messages }),
    get turns() {
      return turns;
    },
    /** The texts of the rows, oldest first. */
    get rows() {
      return turns.rows.map((row) => (row.isTyping ? '…' : row.title)).reverse();
    },
    get isMicFree() {
      return !turns.isBusy && !turns.isFinished;
    },
  };
  return self;
}

const hint = { message_id: 1 };
const nextHint = { message_id: 8 };
const heard = (title: string): TurnsEvent => ({
  type: 'heard',
  row: { title, isUser: true },
  question: { message_id: 7 },
  hint: nextHint,
});
const HINT: TurnsEvent = { type: 'hint', of: hint, text: 'say this' };
const TOGGLE: TurnsEvent = { type: 'toggleHint' };
const unheard: TurnsEvent = { type: 'unheard', title: 'what?' };
const uploadFailed: TurnsEvent = { type: 'uploadFailed', excuse };
const noAnswer: TurnsEvent = { type: 'noAnswer', isReply: false, excuse };
const refusal: TurnsEvent = { type: 'noAnswer', isReply: true, excuse };

test('messages come one at a time: dots while the voice is searched for, then text and voice', () => {
  const chat = stage('topic', { 'B.mp3': 2 }).tell({ type: 'open' });
  expect([chat.rows, chat.isMicFree]).toEqual([['…'], false]);

  chat.tell({ type: 'opened', opening: { messages: [says('A'), says('B'), says('C')], hint } });
  expect([chat.rows, chat.isMicFree]).toEqual([['A'], true]);
  expect(chat.turns.hintRequest).toBe(hint);
  chat.pass(VOICE);
  expect([chat.rows, chat.isMicFree]).toEqual([['A', '…'], true]);
  chat.pass();
  expect(chat.rows).toEqual(['A', 'B', 'C']);
  expect(chat.log).toEqual([
    '0 asks A.mp3',
    '0 plays A.mp3',
    '1000 asks B.mp3',
    '3000 asks B.mp3',
    '5000 asks B.mp3',
    '5000 plays B.mp3',
    '6000 asks C.mp3',
    '6000 plays C.mp3',
  ]);
  expect(new Set(chat.turns.rows.map(({ idNow }) => idNow)).size).toBe(3);
});

test('a message shows as soon as the last request for its voice has failed', () => {
  const chat = stage('sale', { 'gone.mp3': 9 }).open(says('gone'));
  expect(chat.pass(9999).rows).toEqual(['…']);
  expect(chat.pass(1).rows).toEqual(['gone']);
});

test('a voice is searched for five times, and silent messages follow after short pauses', () => {
  const chat = stage('topic', { 'A.mp3': 9 }).open(says('A'), text('B'), text('C'));
  chat.pass(12_999);
  expect(chat.rows).toEqual(['…']);
  chat.pass(1);
  expect(chat.log.map((line) => parseInt(line))).toEqual([0, 2000, 4000, 7000, 10_000]);
  expect(chat.rows).toEqual(['A']);
  expect(chat.pass(299).rows).toEqual(['A']);
  expect(chat.pass(1).rows).toEqual(['A', 'B']);
  expect(chat.pass(499).rows).toEqual(['A', 'B']);
  expect(chat.pass(1).rows).toEqual(['A', 'B', 'C']);
});

test("an opening that needn't be requested shows its first message before its voice", () => {
  const chat = stage('own', { 'A.mp3': 1 });
  const opening = { conversationId: 5, messages: [says('A'), says('B')], hint };
  chat.tell({ type: 'open', opening }, { type: 'open', opening });
  expect([chat.rows, chat.isMicFree]).toEqual([['A'], false]);
  const [row] = chat.turns.rows;
  chat.pass(2000);
  expect([chat.rows, chat.isMicFree, chat.turns.hintRequest]).toEqual([['A'], true, hint]);
  expect(chat.pass().turns.rows).toEqual([row]);
  expect(chat.log.at(-1)).toBe('2000 plays A.mp3');

  const bare = stage('own').tell({ type: 'open', opening: { messages: [] } });
  expect([bare.rows, bare.isMicFree]).toEqual([[], true]);
});

test('messages of an earlier visit show at once and in silence, and the learner may speak', () => {
  const history = ['Hi', 'me', 'And you?'].map((title, index) => ({ title, isUser: index === 1 }));
  const chat = stage('sale')
    .tell({ type: 'open' }, { type: 'opened', opening: { messages: [], history } })
    .pass();
  expect([chat.rows, chat.isMicFree]).toEqual([['Hi', 'me', 'And you?'], true]);
  expect(chat.log).toEqual([]);
});

test('two presses begin the next part of a test only once, and the footer stays until the voice plays', () => {
  const chat = stage('sale', { 'B.mp3': 1 })
    .open(text('A'))
    .turn(says('B', { opens_part: true }))
    .pass();
  const isFooterIn = () => chat.turns.isFooterIn;
  expect([chat.rows, chat.isMicFree, isFooterIn()]).toEqual([['A', 'me'], false, true]);

  chat.tell({ type: 'beginPart' }, { type: 'beginPart' });
  expect([chat.rows, chat.isMicFree, isFooterIn()]).toEqual([['A', 'me', 'B'], false, true]);
  chat.pass(2000);
  expect([chat.rows, chat.isMicFree, isFooterIn()]).toEqual([['A', 'me', 'B'], true, false]);
  chat.pass().tell({ type: 'beginPart' });
  expect(chat.log).toEqual(['0 asks B.mp3', '2000 asks B.mp3', '2000 plays B.mp3']);

  expect(chat.turn(says('C', last)).pass(VOICE).turns.isFooterIn).toBe(true);
});

test.each<[Kind, boolean[]]>([
  ['topic', [true, true, true]],
  ['own', [false, false, true]],
])(
  'in the chat "%s", the microphone is free during the 1st, 2nd and 3rd message of an answer: %j',
  (kind, isFree) => {
    const chat = stage(kind).open(text('Hi')).turn(says('A'), says('B'), says('C'));
    expect(isFree.map(() => [chat.isMicFree, chat.pass(VOICE)][0])).toEqual(isFree);
  },
);

describe('a chat that shows texts before their voices', () => {
  it('plays the first voice at once, and searches for later ones after showing their texts', () => {
    const chat = stage('character', { 'B.mp3': 1 }).open(says('A'), says('B', last));
    expect([chat.rows, chat.isMicFree]).toEqual([['A'], true]);
    chat.pass(VOICE);
    expect([chat.rows, chat.isMicFree]).toEqual([['A', 'B'], false]);
    chat.pass();
    expect(chat.rows).toEqual(['A', 'B']);
    expect(chat.log).toEqual([
      '0 plays A.mp3',
      '1000 asks B.mp3',
      '3000 asks B.mp3',
      '3000 plays B.mp3',
    ]);
  });

  it('shows the whole next answer if the learner speaks during the search for a voice', () => {
    const chat = stage('character', { 'B.mp3': 1 }).open(says('A'), says('B')).pass(VOICE);
    expect(chat.turn(says('C'), says('D')).pass().rows).toEqual(['A', 'B', 'me', 'C', 'D']);
  });
});

test('a hint that needs a press is requested once per turn, and again if the reply contained none', () => {
  const chat = stage('character').open(text('A')).pass();
  expect(chat.turns.hintRequest).toBeUndefined();
  const press = () => chat.tell(TOGGLE).turns.hintRequest;
  expect([press(), press()]).toEqual([hint, hint]);
  chat.tell({ type: 'hint', of: hint });
  const second = press()!;
  expect(second).not.toBe(hint);
  chat.tell({ ...HINT, of: second });
  expect(chat.rows).toEqual(['A', 'say this']);
  expect([press(), chat.rows]).toEqual([second, ['A']]);
  expect([press(), chat.rows]).toEqual([second, ['A', 'say this']]);

  chat.turn(text('B'));
  expect(chat.rows).toEqual(['A', 'me', 'B']);
  expect(press()).toBe(nextHint);
  expect(chat.rows).toEqual(['A', 'me', 'B']);
});

test('a hint that is opened while a message is awaited removes no message', () => {
  const chat = stage('topic', { 'B.mp3': 1 }).open(says('A'), says('B'), text('C')).tell(HINT);
  chat.pass(VOICE).tell(TOGGLE);
  expect(chat.rows).toEqual(['A', '…', 'say this']);
  chat.pass().tell(TOGGLE);
  expect(chat.rows).toEqual(['A', 'B', 'C']);
  expect(chat.turns.hint).toEqual({ text: 'say this', isOffered: true });
});

test('a hint that is opened while the tutor speaks stays below all later messages', () => {
  const chat = stage('topic').open(says('A'), says('B'), text('C')).tell(HINT, TOGGLE);
  expect(chat.rows).toEqual(['A', 'say this']);
  expect(chat.pass().rows).toEqual(['A', 'B', 'C', 'say this']);
});

test('a saved hint keeps its mark until another hint comes', () => {
  const chat = stage().open(text('A')).tell(HINT, TOGGLE);
  const isMarked = () => chat.turns.rows[0]?.is_saved ?? false;
  chat.tell(
    { type: 'saved', text: 'say this', isSaved: true },
    { type: 'saved', text: 'A', isSaved: false },
  );
  chat.tell(TOGGLE, TOGGLE);
  expect([chat.rows, isMarked()]).toEqual([['A', 'say this'], true]);
  chat.turn(text('B')).tell({ ...HINT, of: nextHint, text: 'now this' }, TOGGLE);
  expect([chat.rows.at(-1), isMarked()]).toEqual(['now this', false]);
});

test("a turn removes the hint, and a late reply doesn't bring it back", () => {
  const chat = stage().open(text('A')).tell(HINT, TOGGLE).send();
  expect(chat.rows).toEqual(['A', '…']);
  // A hint that is opened during the upload is removed as well.
  chat.tell(TOGGLE, heard('me'), HINT);
  expect(chat.rows).toEqual(['A', 'me', '…']);
  expect(chat.turns.hint?.isOffered).toBe(false);
  chat.tell({ type: 'answer', messages: [text('B')] }, { ...HINT, of: nextHint, text: 'now this' });
  expect(chat.turns.hint).toEqual({ text: 'now this', isOffered: true });
});

describe('a take', () => {
  /** A take that begins while the chat searches for the voice of message B. Message C comes after that. */
  const midway = () =>
    stage('topic', { 'B.mp3': 1 }).open(says('A'), says('B'), says('C')).pass(VOICE).record();

  it("holds back the tutor's next messages, and allows no replay", () => {
    const chat = midway().pass().tell({ type: 'replay', audio: 'A.mp3' }).pass();
    expect(chat.rows).toEqual(['A']);
    expect(chat.log.at(-1)).toBe('1000 asks B.mp3');
    expect(chat.turns.voice.audio).toBeUndefined();
  });

  it.each<[string, TurnsEvent[], string[]]>([
    [
      'without a file lets the held-back messages follow',
      [{ type: 'recording', isOn: false }],
      ['A', 'B', 'C'],
    ],
    [
      'that wasn’t understood lets an excuse and the held-back messages follow',
      [{ type: 'take', uri: '' }, unheard],
      ['A', 'what?', 'B', 'C'],
    ],
    [
      'that was lost lets an excuse and the held-back messages follow',
      [{ type: 'take', uri: '' }, uploadFailed],
      ['A', 'usual', 'B', 'C'],
    ],
    [
      'that was understood replaces the held-back messages with a new answer',
      [{ type: 'take', uri: '' }, heard('me'), { type: 'answer', messages: [text('D')] }],
      ['A', 'me', 'D'],
    ],
  ])('%s', (_, events, rows) => {
    const chat = midway()
      .pass(3000)
      .tell(...events)
      .pass();
    expect([chat.rows, chat.isMicFree]).toEqual([rows, true]);
  });
});

test('a replay during the search for a voice plays to its end before the next message', () => {
  const chat = stage('topic', { 'B.mp3': 1 }).open(says('A'), says('B'), says('C')).pass(VOICE);
  chat.pass(500).tell({ type: 'replay', audio: 'A.mp3' }).pass(VOICE);
  expect(chat.rows).toEqual(['A', '…']);
  chat.pass(400).tell({ type: 'replay', audio: 'A.mp3' }).pass();
  expect(chat.rows).toEqual(['A', 'B', 'C']);
  expect(chat.log.slice(3)).toEqual([
    '1500 plays A.mp3',
    '2900 plays A.mp3',
    '3000 asks B.mp3',
    '3900 asks B.mp3',
    '3900 plays B.mp3',
    '4900 asks C.mp3',
    '4900 plays C.mp3',
  ]);
});

describe('failures', () => {
  const say = {
    deaf: [unheard],
    upload: [uploadFailed],
    answer: [heard('me'), noAnswer],
    reply: [heard('me'), refusal],
  };
  type Turn = keyof typeof say;

  it.each<[Kind, Turn[], string[], boolean]>([
    ['topic', ['upload', 'upload', 'upload'], ['usual', 'second', 'usual'], true],
    ['topic', ['answer', 'upload'], ['usual', 'second'], true],
    ['topic', ['reply', 'upload'], ['usual', 'usual'], false],
    ['own', ['reply', 'upload'], ['usual', 'second'], true],
    ['own', ['upload', 'answer', 'answer'], ['usual', 'usual', 'usual'], false],
    ['own', ['upload', 'deaf', 'upload'], ['usual', 'what?', 'usual'], false],
    ['sale', ['upload', 'answer', 'upload'], ['usual', 'usual', 'usual'], false],
  ])(
    'in the chat "%s", in the order %j, are answered with the excuses %j',
    (kind, said, errors, isFooterIn) => {
      const chat = stage(kind).open(text('Hi'));
      for (const turn of said) chat.send().tell(...say[turn]);
      const told = chat.turns.rows.filter(({ isError }) => isError).map(({ title }) => title);
      expect(told.reverse()).toEqual(errors);
      expect(chat.turns).toMatchObject({ isFooterIn, isBusy: false, isReplyReceived: true });
      expect(chat.rows).not.toContain('…');
    },
  );

  it("can show in the learner's own bubble, or not at all", () => {
    const chat = stage('sale').open(text('Hi')).send().tell({ type: 'uploadFailed' });
    expect([chat.rows, chat.isMicFree]).toEqual([['Hi'], true]);
    chat.send().tell({ ...unheard, isUser: true });
    expect(chat.turns.rows[0]).toMatchObject({ title: 'what?', isUser: true });
    expect([chat.rows, chat.isMicFree]).toEqual([['Hi', 'what?'], true]);
  });

  it('leave no dots if the opening contains no messages', () => {
    const chat = stage().open().tell({ type: 'open' });
    expect([chat.rows, chat.isMicFree]).toEqual([[], true]);
    expect(chat.turns.hintRequest).toBe(hint);
  });
});

it.each<[Kind, boolean, boolean, boolean]>([
  ['topic', false, true, true],
  ['own', false, true, false],
  ['extension', true, true, true],
  // This chat has no hints.
  ['sale', false, false, false],
])(
  'in the chat "%s", the next hint is requested before an answer: %j, after it: %j, after a refusal: %j',
  (kind, ...asked) => {
    const isAsked = (event?: TurnsEvent) => {
      const chat = stage(kind).open(text('Hi')).send().tell(heard('me'));
      return (event ? chat.tell(event) : chat).turns.hintRequest === nextHint;
    };
    const answer: TurnsEvent = { type: 'answer', messages: [text('A')] };
    expect([isAsked(), isAsked(answer), isAsked(refusal)]).toEqual(asked);
  },
);

describe('a finish message', () => {
  /** How long after the answer the footer comes in, in milliseconds. */
  function footerAt(kind: Kind, ...messages: BotMessage[]) {
    const chat = stage(kind)
      .open(text('Hi'))
      .turn(...messages);
    for (let at = 0; at < 20_000; at += 100) {
      if (chat.turns.isFooterIn) return at;
      chat.pass(100);
    }
    return undefined;
  }

  it.each<[string, BotMessage[], number, number]>([
    ['is the last of its answer', [says('A', last)], 500, 100],
    ['is followed by another message', [says('A', last), says('B')], 1000, 1000],
    [
      'is followed by messages without a voice',
      [text('A', last), text('B'), text('C')],
      1000,
      1000,
    ],
    ['has no voice, but the next one has', [text('A', last), says('B')], 500, 1500],
  ])(
    'if it %s (%j), brings the footer in after %d ms in the chat "topic" and %d ms in the chat "own"',
    (_, messages, topic, own) => {
      expect([footerAt('topic', ...messages), footerAt('own', ...messages)]).toEqual([topic, own]);
    },
  );

  it.each([
    ['after its voice', says('A', last), 1000],
    ['at once if it has none', text('A', last), 0],
  ])('in a chat that waits for voices brings the footer in %s', (_, message, at) => {
    expect(footerAt('sale', message)).toBe(at);
  });

  it('in a chat that waits for voices brings the footer in even if its voice never comes', () => {
    const chat = stage('sale', { 'A.mp3': 9 }).open(text('Hi')).turn(says('A', last)).pass();
    expect([chat.rows, chat.turns.isFooterIn]).toEqual([['Hi', 'me', 'A'], true]);
  });

  it('locks the microphone as soon as it shows', () => {
    const chat = stage().open(text('Hi')).turn(says('A', last), says('B'));
    expect(chat.isMicFree).toBe(false);
    expect(chat.pass().rows).toEqual(['Hi', 'me', 'A', 'B']);
  });
});

test('after the learner has left, nothing changes any more', () => {
  const chat = stage().open(text('A', last), text('B')).tell({ type: 'leave' });
  const left = chat.turns;
  expect(chat.pass().tell({ type: 'replay', audio: 'A.mp3' }).turns).toBe(left);
});
