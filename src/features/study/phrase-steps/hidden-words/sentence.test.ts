import { markWords, scoreOf, spokenWords, takeOutLineBreaks, wordsOf } from './sentence';

type Mapping = Record<string, string>;

function missed(sentence: string, spoken?: string, mapping?: Mapping) {
  const words = wordsOf(sentence);
  const marks = markWords(words, spoken, mapping);
  return words.filter((_, position) => !marks[position]).join(' ');
}

it.each<[string, string | undefined, Mapping, string]>([
  ['I drink tea every day.', 'tea i drink day', {}, 'every'],
  ['Tea, please!', 'oh please. tea?', {}, ''],
  ['Day after day', 'day', {}, 'after'],
  ["It's teatime", 'its tea', {}, "It's teatime"],
  ['Two teas', undefined, {}, 'Two teas'],
  ['Two teas, two cakes', '2 teas and 2 cakes', { 2: 'Two' }, ''],
  ['Two teas', '12 teas', { 2: 'two' }, 'Two'],
  ['I want to buy two', 'i want to buy to', { to: 'two' }, ''],
  ['Five dollars', '$5', { 5: 'five', $: 'dollars' }, ''],
  ["I'm here", 'i am here', { 'i am': "I'm" }, ''],
  ['At six p.m.', 'at six in the evening', { evening: 'p.m.' }, ''],
  ['Green tea', 'green', { '': 'tea', green: 'coffee' }, 'tea'],
  ['Ann and Ben', 'Ben Ann', {}, 'and'],
  ['I’m  “fine”:\u00a0a well-known café… ', "i'm fine a well known cafe", {}, ''],
  ['A well-known bar', 'a known bar', {}, 'well-known'],
  ['My e-mail', 'my email', {}, ''],
  ['We’re off at six', 'we are of at 6', { 'We Are': 'we’re', of: 'off', 6: 'Six' }, ''],
])(
  'for the sentence %p, the spoken %p and the mapping %p, marks these words as not said: %p',
  (sentence, spoken, mapping, rest) => expect(missed(sentence, spoken, mapping)).toBe(rest),
);

it.each<[string, Mapping, string]>([
  ['2 and 2, not 22', { 2: 'two' }, 'two and 2 not 22'],
  ['i am', { am: 'is', 'I is': 'I’m' }, "i'm"],
  ['axm at 6 a.m.', { 'a.m.': 'early' }, 'axm at 6 early'],
  ['5 dollars', { '': 'x', ' ': 'x', '(': 'x', dollars: '$& coins' }, '5 and coins'],
])('in %p, replaces what the mapping %p contains: %p', (spoken, mapping, result) =>
  expect(spokenWords(spoken, mapping).join(' ')).toBe(result),
);

it('takes line breaks and stray spaces out of a sentence', () => {
  expect(takeOutLineBreaks('Yes.\u00a0<xd> I  do. <xd>\nAnd you? ')).toEqual({
    listText: ['Yes.', 'I', 'do.', 'And', 'you?'],
    specialWordsObject: { 0: true, 2: true },
  });
});

it.each([
  ['Yes – I do.', 'yes i do', 100],
  ['Yes – I do !', 'i do', 66],
  ['...', 'yes', 0],
  [15, '15', 100],
])(
  "doesn't count separate punctuation as a word: for %p, saying %p scores %p",
  (sentence, spoken, score) => expect(scoreOf(markWords(wordsOf(sentence), spoken))).toBe(score),
);
