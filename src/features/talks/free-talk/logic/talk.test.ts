import type { ConversationContent } from '../conversation';
import { freeTalk, leadsOn, needsMic, openTalk, type Talk, type TalkEvent } from './talk';

const lines = (...texts: string[]) => texts.map((conversation_text) => ({ conversation_text }));
const play = (talk: Talk, ...events: TalkEvent[]) => events.reduce(freeTalk, talk);
const read = ({ chat }: Talk) => chat.map((entry) => entry.conversation_text || entry.type);

const END: TalkEvent = { type: 'speechEnd' };
const RECORD: TalkEvent = { type: 'recording', isOn: true };
const STOP: TalkEvent = { type: 'recording', isOn: false };
const UPLOAD: TalkEvent = { type: 'transcribing', isOn: true };
const UPLOADED: TalkEvent = { type: 'transcribing', isOn: false };

const say = (offline: string): TalkEvent[] => [
  RECORD,
  STOP,
  UPLOAD,
  { type: 'heard', answer: { audio_url: 'take.wav', result: { offline } } },
  UPLOADED,
];
const reply = (content?: ConversationContent): TalkEvent => ({
  type: 'reply',
  content: { conversation_messages: lines('Good'), ...content },
});

const asked = play(openTalk(lines('Hi')), END);
const answered = play(asked, ...say('hello'));
const tea = { practice_data: { ipa: 'tiː' }, score: 40 };

test('shows each message once, when its sound begins', () => {
  const opened = play(openTalk(lines('A', 'B', 'C')), { type: 'voice', index: -1 });
  expect(read(opened)).toEqual(['A']);

  const second = play(opened, { type: 'voice', index: 0 }, { type: 'voice', index: 1 });
  expect([read(second), needsMic(second)]).toEqual([['A', 'B'], false]);

  // The player reports the end of the speech before it reports that the last sound has begun.
  const third = play(second, END, { type: 'voice', index: 2 }, { type: 'voice', index: -1 });
  expect([read(third), needsMic(third)]).toEqual([['A', 'B', 'C'], true]);
});

test('silences the bot during a recording, and ignores a second end of its speech', () => {
  const recording = play(asked, RECORD);
  expect(recording.speech.messages).toEqual([]);
  expect(play(recording, END)).toBe(recording);
  expect(play(answered, END)).toBe(answered);
});

test.each([
  [['hello'], 'hello'],
  [[''], '<silent>'],
  [[' ', ' '], '<silent>'],
  [['...'], '...'],
  [['hello', 'hello'], 'hello '],
  [['hello', '', 'hello'], 'hello'],
])('the last of the answers %j is sent as %j', (heard, message) => {
  const talk = play(asked, ...heard.flatMap((text) => [...say(text), reply(), END]));
  expect(talk.turn).toEqual({ message, message_url: 'take.wav' });
  expect(talk.chat.at(-2)).toEqual({ type: 'USER', conversation_text: heard.at(-1) });
});

test.each<[string, TalkEvent[], Talk['phase']]>([
  ['lets the learner record again if a recording gave nothing', [RECORD, STOP], 'learnersTurn'],
  [
    'lets the learner record again if an upload got no answer',
    [RECORD, STOP, UPLOAD, UPLOADED],
    'learnersTurn',
  ],
  [
    'lets the learner record again if the reply fails',
    [...say('hello'), { type: 'noReply' }],
    'learnersTurn',
  ],
  ['waits for the reply to a turn', say('hello'), 'waiting'],
  [
    'lets the learner answer while the talk is 99 % done',
    [...say('hello'), reply({ progress: 99 }), END],
    'learnersTurn',
  ],
  [
    'lets the bot speak even if its reply completes the talk',
    [...say('hello'), reply({ progress: 100 })],
    'botSpeaks',
  ],
  [
    "finishes after the bot's last speech",
    [...say('hello'), reply({ progress: 100 }), END, ...say('no')],
    'finished',
  ],
  [
    'finishes at once if the last reply has no messages',
    [...say('hello'), reply({ progress: 100, conversation_messages: [] })],
    'finished',
  ],
])('%s', (_, events, phase) => {
  expect(play(asked, ...events).phase).toBe(phase);
});

test.each<[ConversationContent, boolean]>([
  [{ conversation_messages: lines('Good') }, true],
  [{ progress: 100 }, true],
  [{ conversation_messages: [], progress: 99 }, false],
])('accepts a reply only if it has messages or ends the talk (%j: %j)', (content, expected) => {
  expect(leadsOn(content)).toBe(expected);
});

test.each([
  [true, true, ['Hi', 'hello', 'CORRECT', 'Good']],
  [true, false, ['Hi', 'hello', 'Good']],
  [false, true, ['Hi', 'hello', 'Good']],
])(
  'congratulates only if the reply asks for it (%j) and follows a main answer (%j)',
  (show_congratulation, is_main_answer, chat) => {
    expect(read(play(answered, reply({ show_congratulation, is_main_answer }), END))).toEqual(chat);
  },
);

describe('the end', () => {
  const last = (content?: ConversationContent) => [reply({ progress: 100, ...content }), END];

  test('comes right after the last speech if there was a main answer', () => {
    const first = reply({ is_main_answer: true, suggest_improve_word: tea });
    const talk = play(answered, first, END, ...say('bye'), ...last());
    expect(talk).toMatchObject({ phase: 'finished', mainAnswer: 'hello', isMainAnswer: false });
    expect(play(talk, { type: 'suggestion', suggestion: { score: 10 } })).toBe(talk);
    expect(talk.due).toBeUndefined();

    const suggestion = { ...tea, score: 60 };
    const suggested = play(talk, { type: 'suggestion', suggestion });
    expect(suggested).toMatchObject({ suggestion, isVideoShown: false, due: { after: 1500 } });
    expect(play(suggested, suggested.due!.event).isVideoShown).toBe(true);
  });

  test('comes 3500 ms after the last speech, together with the video, if there was no main answer', () => {
    const first = reply({ suggest_improve_word: tea });
    const empty = { suggest_improve_word: { score: 5 } };
    const talk = play(answered, first, END, ...say('bye'), ...last(empty));
    expect(talk).toMatchObject({ phase: 'closing', suggestion: tea, due: { after: 3500 } });
    expect(play(talk, END)).toBe(talk);
    expect(play(talk, talk.due!.event)).toMatchObject({ phase: 'finished', isVideoShown: true });
  });
});

test('translates a single bubble, but marks a saved sentence in all bubbles', () => {
  const hi = { conversation_text: 'Hi', is_saved: false };
  const talk = play(
    openTalk([hi, { ...hi, conversation_text: 'Bye' }, hi]),
    END,
    { type: 'flipTranslation', index: 2 },
    { type: 'saved', text: 'Hi', isSaved: true },
  );
  expect(talk.chat.map((entry) => entry.isShowTranslate)).toEqual([false, false, true]);
  expect(talk.chat.map((entry) => entry.is_saved)).toEqual([true, false, true]);
});
