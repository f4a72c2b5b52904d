import { scoreOf, stressOf, wordsOf } from './words';

it.each([
  ['  "Hi," she said. ', ['Hi,', 'she', 'said.']],
  [
    'a <underline>cup of tea</underline>, please',
    ['a', '<underline>cup of tea</underline>,', 'please'],
  ],
  ['a<underline>cup of</underline> tea', ['a<underline>cup', 'of</underline>', 'tea']],
  [' ', []],
])('splits %j into words', (sentence, words) => expect(wordsOf(sentence)).toEqual(words));

it.each([
  ['coffee,', ['tea', 'coffee'], 'coffee'],
  ['coffees', ['coffee'], undefined],
  ['well-known', ['known'], 'known'],
  ['Tea', ['tea', '(', '.', ''], undefined],
])('finds the stressed word in %j, if it contains one of %j', (word, stressed, found) => {
  expect(stressOf(word, stressed)).toBe(found);
});

it('finds the score of a word, whatever its capitals and punctuation', () => {
  const scores = [
    { word: "don't", score: 0.75 },
    { word: 'well', score: Number.NaN },
  ];
  expect(["Don't!", 'Well', 'else'].map((word) => scoreOf(word, scores))).toEqual([
    75,
    undefined,
    undefined,
  ]);
});
