import { scoreOf, stressOf, wordsOf } from './words';

it.each([
  ['  "Hi," she said. ', ['Hi,', 'she', 'said.']],
  ['“Hi,”\u00a0she said.', ['Hi,', 'she', 'said.']],
  [
    'a <underline>cup of tea</underline>, please',
    ['a', '<underline>cup of tea</underline>,', 'please'],
  ],
  ['a<underline>cup of</underline> tea', ['a<underline>cup', 'of</underline>', 'tea']],
  [' ', []],
  [20, ['20']],
])('splits %j into words', (sentence, words) => expect(wordsOf(sentence)).toEqual(words));

it.each([
  ['coffee,', ['tea', 'coffee'], 'COFFEE'],
  ['coffees', ['coffee'], undefined],
  ['well-known', ['known'], 'well-KNOWN'],
  ['Tea', ['tea', '(', '.', ''], undefined],
  ['Don’t!', ["Don't"], 'DON’T'],
  ['(You’re…', ['You'], 'YOU’re'],
  ["‘Nothin'’,", ["Nothin'"], "NOTHIN'"],
  ['cafés', ['caf', 'café'], undefined],
  ['5,', [15, 5], '5'],
  ['“$5,', ['$5'], '$5'],
  ['(p.m.)', ['p.m.'], 'P.M.'],
  ['known,', ['known,'], 'KNOWN'],
  ['café,'.normalize('NFD'), ['caf', 'café'], 'CAFÉ'.normalize('NFD')],
])('shows the stress in %j, if it contains one of %j', (word, stressed, found) => {
  expect(stressOf(word, stressed)).toBe(found);
});

it.each([
  ['Don’t!', 75],
  ['<underline>café</underline>,', 50],
  ['Well', undefined],
  ['else', undefined],
])('finds the score of %j, whatever its capitals, accents, punctuation and tags', (word, score) => {
  const scores = [
    { word: "don't", score: 0.75 },
    { word: 'cafe', score: 0.5 },
    { word: 'well', score: Number.NaN },
  ];
  expect(scoreOf(word, scores)).toBe(score);
});
