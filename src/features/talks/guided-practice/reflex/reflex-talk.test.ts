import {
  openTalk,
  reflexTalk,
  rowsOf,
  toLines,
  type ReflexEvent,
  type ReflexTalk,
} from './reflex-talk';

const says = (...texts: string[]) => toLines(texts.map((text) => ({ content: { text } })));
const play = (events: ReflexEvent[], suggest?: string) =>
  events.reduce(reflexTalk, openTalk({ suggest }));

const answer = (text: string, place: number): ReflexEvent => ({
  type: 'answer',
  answer: { text, place },
});
const reply = (more = {}): ReflexEvent => ({ type: 'reply', reply: more });
const hint: ReflexEvent = { type: 'toggleHint' };

it.each<[string, ReflexEvent[], Partial<ReflexTalk>]>([
  ['the hint opens', [hint], { isHintShown: true, hint: 'Say yes' }],
  ['and closes', [hint, hint], { isHintShown: false }],
  [
    'an answer takes its place',
    [hint, answer('Yes', 1)],
    { isHintShown: false, isReplyAwaited: true },
  ],
  [
    'a reply brings the next hint and question',
    [answer('Yes', 1), reply({ suggest: 'Say no', current_question_quantity: 3 })],
    { isReplyAwaited: false, isEnding: false, hint: 'Say no', question: 3 },
  ],
  [
    'the last reply may be empty',
    [answer('Yes', 1), reply({ is_finish_message: true })],
    { isReplyAwaited: false, isEnding: true },
  ],
  [
    'without a reply the question stays open',
    [answer('Yes', 1), { type: 'noReply' }],
    { isReplyAwaited: false, isEnding: false, hint: 'Say yes', question: 1 },
  ],
])('%s', (_, events, expected) => {
  expect(play(events, 'Say yes')).toMatchObject(expected);
});

it('shows each answer after what it answers, also a second one to the same question', () => {
  const talk = play([answer('me 1', 2), { type: 'noReply' }, answer('me 2', 2), reply()]);
  const texts = rowsOf(talk, says('A', 'B', 'C')).map(({ text }) => text);
  expect(texts).toEqual(['A', 'B', 'me 1', 'me 2', 'C']);
});
