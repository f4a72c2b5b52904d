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
  ['opens the hint', [hint], { isHintShown: true, hint: 'Say yes' }],
  ['closes the hint again', [hint, hint], { isHintShown: false }],
  [
    'closes the hint when the learner answers',
    [hint, answer('Yes', 1)],
    { isHintShown: false, isReplyAwaited: true },
  ],
  [
    'takes the next hint and question from the reply',
    [answer('Yes', 1), reply({ suggest: 'Say no', current_question_quantity: 3 })],
    { isReplyAwaited: false, isEnding: false, hint: 'Say no', question: 3 },
  ],
  [
    'ends with the last reply, even if that is empty',
    [answer('Yes', 1), reply({ is_finish_message: true })],
    { isReplyAwaited: false, isEnding: true },
  ],
  [
    'stays at the question if the reply fails',
    [answer('Yes', 1), { type: 'noReply' }],
    { isReplyAwaited: false, isEnding: false, hint: 'Say yes', question: 1 },
  ],
])('%s', (_, events, expected) => {
  expect(play(events, 'Say yes')).toMatchObject(expected);
});

it('shows each answer after its question, even a second one to the same question', () => {
  const talk = play([answer('me 1', 2), { type: 'noReply' }, answer('me 2', 2), reply()]);
  const texts = rowsOf(talk, says('A', 'B', 'C')).map(({ text }) => text);
  expect(texts).toEqual(['A', 'B', 'me 1', 'me 2', 'C']);
});
