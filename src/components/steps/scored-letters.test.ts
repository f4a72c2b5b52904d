import { CommonColors } from '#/theme/colors';

import { paletteLetters, scoredLetters } from './scored-letters';

const { gray6: grey, green, yellow, red3: red } = CommonColors;
const letter = (score: number, sound?: string, text = 'a') => ({
  letter: text,
  score,
  phones: sound ? [{ phone_ipa: sound }] : undefined,
});

test.each([
  [0.745, green],
  [0.7449, yellow],
  [0.495, yellow],
  [0.49, red],
  [0, red],
])('a letter with a score of %s is coloured by its rounded percentage', (score, color) => {
  expect(scoredLetters([{ letters: [letter(score)] }])).toEqual([{ text: 'a', color }]);
});

test('words are separated by a space, and a word without letters leaves only the space', () => {
  const words = [{ letters: [letter(0.9), letter(0.2)] }, {}, { letters: [letter(0.9)] }];
  expect(scoredLetters(words)).toEqual([
    { text: 'a', color: green },
    { text: 'a  ', color: red },
    { text: 'a', color: green },
  ]);
});

test('the pronunciation course colours only the letters of the sound under study', () => {
  const word = {
    letters: [letter(0.9, 'tʃ', 'ch'), letter(0.9, 'iː', 'ee'), letter(0, 'iː', 'y')],
  };
  expect(scoredLetters([word], { isIPA: true, sounds: ['iː'] })).toEqual([
    { text: 'ch', color: grey },
    { text: 'ee', color: green },
    { text: 'y', color: grey },
  ]);
});

test('an old result is grey', () => {
  const words = [{ letters: [letter(0.9), letter(0.2)] }];
  expect(scoredLetters(words, { isDisable: true })).toEqual([{ text: 'aa', color: grey }]);
});

test.each([
  [0.49, 'weak'],
  [0.745, 'middle'],
  [0.75, 'good'],
  [undefined, 'none'],
])("a screen's own colours apply to a score of %s without rounding", (score, color) => {
  const palette = { weak: 'weak', middle: 'middle', good: 'good', none: 'none' };
  expect(paletteLetters([{ letters: [{ letter: 'a', score }] }], palette)).toEqual([
    { text: 'a', color },
  ]);
});
