import { markWords, rewriteSpoken, scoreOf, takeOutLineBreaks, wordsOf } from './sentence';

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
  ['Two teas, two cakes', '2 teas', { 2: 'Two' }, 'two cakes'],
  ["I'm here", 'i am here', { 'i am': "I'm" }, ''],
  ['At six p.m.', 'at six in the evening', { evening: 'p.m.' }, ''],
  ['Green tea', 'green', { '': 'tea', green: 'coffee' }, 'tea'],
  // Capitalised words match only in the order of the sentence.
  ['Ann and Ben', 'Ben Ann', {}, 'Ann and'],
])(
  'for the sentence %p, the spoken %p and the mapping %p, marks these words as not said: %p',
  (sentence, spoken, mapping, rest) => expect(missed(sentence, spoken, mapping)).toBe(rest),
);

it.each<[string, Mapping, string]>([
  ['2 and 2, not 22', { 2: 'two' }, 'two and two, not 22'],
  ['i am', { am: 'is', 'i is': "I'm" }, "I'm"],
  ['axm at 6 a.m.', { 'a.m.': 'am' }, 'axm at 6 am'],
  ['5 dollars', { '(': 'x', dollars: '$&' }, '5 $&'],
])('rewrites %p with the mapping %p to %p', (spoken, mapping, result) =>
  expect(rewriteSpoken(spoken, mapping)).toBe(result),
);

it('takes line breaks and stray spaces out of a sentence', () => {
  expect(takeOutLineBreaks('Yes. <xd> I  do. <xd> And you? ')).toEqual({
    listText: ['Yes.', 'I', 'do.', 'And', 'you?'],
    specialWordsObject: { 0: true, 2: true },
  });
});

it.each([
  ['Yes – I do.', 'yes i do', 100],
  ['Yes – I do !', 'i do', 66],
  ['...', 'yes', 0],
])(
  "doesn't count separate punctuation as a word: for %p, saying %p scores %p",
  (sentence, spoken, score) => expect(scoreOf(markWords(wordsOf(sentence), spoken))).toBe(score),
);
