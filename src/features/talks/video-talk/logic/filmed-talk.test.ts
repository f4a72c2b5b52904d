import type { ConversationContent } from '#/features/talks/free-talk/conversation';

import { filmedTalk, newTalk, type FilmedTalkEvent } from './filmed-talk';

/**
 * The time between two positions that the player reports, and how long a seek takes. Both are in
 * milliseconds.
 */
const STEP = 50;
const SEEKING = 200;

type Line = [text: string, start: number, end: number, status?: 'END'];

const LISTENING = { record_video_start_time: 20_000, record_video_end_time: 24_000 };

const says = (...lines: Line[]): ConversationContent => ({
  ...LISTENING,
  conversation_messages: lines.map(([text, start, end, conversation_status]) => ({
    conversation_text: text,
    message_video_start_time: start,
    message_video_end_time: end,
    conversation_status,
  })),
});

/** Plays a film on a fake clock, and reports its positions to the talk. */
function stage(opening: ConversationContent, length = 60_000) {
  let talk = newTalk;
  let now = 0;
  let at = 0;
  let arrival: number | undefined;
  let stretch = [0, 0];
  const seen: number[][] = [];

  function tell(...events: FilmedTalkEvent[]) {
    for (const event of events) {
      const { seek } = talk;
      talk = filmedTalk(talk, event);
      if (talk.seek && talk.seek !== seek) arrival = now + SEEKING;
    }
    return self;
  }

  function step() {
    now += STEP;
    if (talk.isPaused) return;
    if (arrival !== undefined && now >= arrival) {
      seen.push(stretch);
      at = talk.seek!.to * 1000;
      stretch = [at, at];
      arrival = undefined;
      tell({ type: 'arrived', seek: talk.seek, now });
    }
    if (at >= length) return;
    at += STEP;
    stretch = [stretch[0]!, at];
    // A real player also keeps reporting the old positions until a seek has ended.
    tell({ type: 'position', seconds: at / 1000, now });
    if (at >= length) tell({ type: 'filmEnd', now });
  }

  const self = {
    tell,
    pass(ms: number) {
      for (const end = now + ms; now < end;) step();
      return self;
    },
    until(phase: string) {
      for (const limit = now + 60_000; talk.phase !== phase; step()) {
        if (now > limit) throw new Error(`The talk stays ${talk.phase}, at ${at}`);
      }
      return self;
    },
    hear: (text: string, url = 'take.wav') =>
      self.tell(
        { type: 'recording', isOn: true },
        { type: 'recording', isOn: false },
        { type: 'transcribing', isOn: true },
        { type: 'answer', text, url, now },
        { type: 'transcribing', isOn: false },
        { type: 'words', text, now },
      ),
    turn: (content: ConversationContent) =>
      self.until('learnersTurn').hear('yes').tell({ type: 'reply', content }, { type: 'judged' }),
    get talk() {
      return talk;
    },
    /**
     * The stretches of the film that have been shown, in tenths of a second. Each also includes the time of
     * the seek that ended it.
     */
    get seen() {
      return [...seen, stretch].map((times) => times.map((time) => Math.round(time / 100)));
    },
  };
  return self.tell({ type: 'opened', record: { content: opening } });
}

const left = (end: number) => (end + SEEKING) / 100;

test.each<[string, Line[], number[][]]>([
  [
    'two lines with a short gap play without a seek',
    [
      ['A', 1000, 3000],
      ['B', 3300, 5000],
    ],
    [[10, left(4800)]],
  ],
  [
    'a longer gap is skipped',
    [
      ['A', 1000, 3000],
      ['B', 3301, 5000],
    ],
    [
      [10, left(2800)],
      [33, left(4800)],
    ],
  ],
  [
    'the film goes back to an earlier line',
    [
      ['B', 3000, 5000],
      ['A', 1000, 3000],
    ],
    [
      [30, left(4800)],
      [10, left(2800)],
    ],
  ],
  ['a line at the very start of the film plays', [['A', 0, 2000]], [[0, left(1800)]]],
])('%s, then the character listens', (_, lines, stretches) => {
  const film = stage(says(...lines))
    .until('learnersTurn')
    .pass(1000);
  const played = film.seen.filter(([from, to]) => to! - from! > SEEKING / 100);
  expect(played.slice(0, -1)).toEqual(stretches);
  expect(played.at(-1)![0]).toBe(200);
});

test('the film of the listening character repeats, without restarting the learner’s turn', () => {
  const film = stage(says(['A', 18_000, 20_000])).until('learnersTurn');
  const { askedAt } = film.talk;
  film.pass(12_000);
  expect(film.seen.slice(1)).toEqual([
    [180, left(23_800)],
    [200, left(23_800)],
    [200, expect.any(Number)],
  ]);
  expect(film.talk).toMatchObject({ phase: 'learnersTurn', askedAt });
});

describe('the talk', () => {
  it.each<[string, number, number]>([
    ['ends when the closing line is over', 60_000, 30_000],
    ['ends with the film if that is shorter than expected', 29_500, 29_500],
  ])('%s', (_, length, end) => {
    const film = stage(says(['A', 1000, 3000]), length);
    film.turn(says(['Well', 25_000, 27_000], ['Bye', 27_000, 30_000, 'END'])).until('over');
    expect(film.seen.at(-1)).toEqual([250, end / 100]);
  });

  it.each<[string, Line[]]>([
    ['that opens the talk', [['Bye', 1000, 3000, 'END']]],
    [
      'that another line follows',
      [
        ['Bye', 1000, 3000, 'END'],
        ['And you?', 3000, 5000],
      ],
    ],
  ])('doesn’t end with a closing line %s', (_, lines) => {
    stage(says(...lines)).until('learnersTurn');
  });
});

test('the player’s arrival at the target of an earlier seek doesn’t end the current seek', () => {
  const film = stage(says(['A', 18_000, 20_000]))
    .until('learnersTurn')
    .hear('yes');
  film.tell({ type: 'reply', content: says(['B', 1000, 3000]) });
  while (!film.talk.seek) film.pass(STEP);
  const { seek } = film.talk;
  film.tell({ type: 'judged' }, { type: 'arrived', seek, now: 0 }).until('learnersTurn');
  expect(film.seen.at(-1)).toEqual([10, 29]);
});

test('an old position that is reported after a seek doesn’t start the learner’s turn', () => {
  const film = stage(says(['A', 18_000, 20_000]))
    .until('learnersTurn')
    .hear('yes')
    .tell({ type: 'reply', content: says(['B', 1000, 3000]) }, { type: 'judged' });
  const { seek } = film.talk;
  film.tell({ type: 'arrived', seek, now: 0 }, { type: 'position', seconds: 21, now: 100 });
  expect(film.talk.phase).toBe('speaking');
  film.tell({ type: 'position', seconds: 2.9, now: 2000 });
  expect(film.talk.phase).toBe('learnersTurn');
});

test('subtitles follow the film, and the last one stays while the learner answers', () => {
  const film = stage(says(['A', 1000, 3000], ['B', 4000, 6000]));
  const line = () => film.talk.subtitle?.conversation_text;
  const shown = [100, 1000, 2000].map((ms) => film.pass(ms) && line());
  expect(shown).toEqual([undefined, 'A', 'B']);
  film.until('learnersTurn').pass(9000);
  expect(line()).toBe('B');
  film.hear('yes').tell({ type: 'reply', content: says(['C', 7000, 9000]) }, { type: 'judged' });
  expect(film.pass(500) && line()).toBe('C');
});

test('the question stays visible during the answer, even if the phone stalled while it was asked', () => {
  const film = stage(says(['A', 1000, 3000])).pass(300);
  film.tell({ type: 'position', seconds: 3.2, now: 5000 }).pass(1000);
  expect(film.talk).toMatchObject({
    phase: 'learnersTurn',
    subtitle: { conversation_text: 'A' },
  });
});

describe('an answer', () => {
  it('is sent with the time until its first words, even if it is the same as the one before', () => {
    const film = stage(says(['A', 1000, 3000])).until('learnersTurn');
    const answers = ['yes', '', 'yes', 'yes'].map((text) => {
      film.until('learnersTurn').pass(2000).hear(text);
      const { said } = film.talk;
      film.tell({ type: 'reply', content: says(['A', 1000, 3000]) }, { type: 'judged' });
      return said;
    });
    expect(answers).toEqual([
      { message: 'yes', message_url: 'take.wav', response_time: '2.0' },
      { message: '<silent>', message_url: 'take.wav', response_time: 0 },
      { message: 'yes ', message_url: 'take.wav', response_time: '2.0' },
      { message: 'yes', message_url: 'take.wav', response_time: '2.0' },
    ]);
    expect(film.talk.words).toBe('');
  });

  it('is sent without a response time if it couldn’t be transcribed', () => {
    const film = stage(says(['A', 1000, 3000])).until('learnersTurn');
    film.pass(1000).tell({ type: 'answer', text: '...', url: 'unknown', now: 9000 });
    expect(film.talk).toMatchObject({ words: '', said: { message: '...', response_time: 0 } });
  });

  it('can be given again after a failure, and keeps the time until its first words', () => {
    const film = stage(says(['A', 1000, 3000]))
      .until('learnersTurn')
      .pass(1000);
    film.tell({ type: 'recording', isOn: true }, { type: 'transcribing', isOn: true });
    film.tell({ type: 'recording', isOn: true });
    expect(film.talk.phase).toBe('transcribing');
    film.tell({ type: 'transcribing', isOn: false }).pass(1000).hear('yes');
    film.tell({ type: 'noReply' });
    expect(film.talk).toMatchObject({ phase: 'learnersTurn', words: 'Yes' });
    expect(film.pass(5000).hear('no').talk.said).toMatchObject({ response_time: '2.0' });
  });

  it('keeps the character listening until it has been judged', () => {
    const film = stage(says(['A', 1000, 3000]))
      .until('learnersTurn')
      .hear('yes');
    film.tell({ type: 'reply', content: says(['Bye', 5000, 7000, 'END']) }).pass(9000);
    expect(film.talk.phase).toBe('judging');
    expect(film.seen.slice(2).every(([from]) => from === 200)).toBe(true);
  });
});

test('the film pauses if the browser refuses to play it, but not while the character listens', () => {
  const film = stage(says(['A', 1000, 3000]))
    .pass(500)
    .tell({ type: 'refused' })
    .pass(9000);
  expect(film.talk).toMatchObject({ phase: 'speaking', isPaused: true });
  film.tell({ type: 'tap' }).until('learnersTurn').tell({ type: 'tap' }, { type: 'refused' });
  expect(film.talk.isPaused).toBe(false);
});

test('an automatic microphone starts recording right after the question', () => {
  const film = stage(says(['A', 1000, 3000]))
    .tell({ type: 'autoMic' })
    .until('recording');
  expect(film.tell({ type: 'recording', isOn: false }).talk.phase).toBe('learnersTurn');
});

test('a talk without any lines has failed, and can be opened again', () => {
  const film = stage({});
  expect(film.talk.phase).toBe('failed');
  film.tell({ type: 'open' }, { type: 'opened', record: { content: says(['A', 0, 900]) } });
  expect(film.talk.phase).toBe('speaking');
});
