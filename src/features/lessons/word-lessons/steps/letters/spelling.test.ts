/*
 * Checks which differences in case, accents and apostrophes still count as right.
 */
import { isSpelledRight, lettersOf } from './spelling';

// 'musics' is cut to five characters and passes, but 'dont ' fails because the apostrophe needs
// its own slot.
test.each([
  ['music', 'MuSiC', true],
  ['Monday', 'monday', true],
  ['music', 'musics', true],
  ['music', 'musi', false],
  ['music', 'musik', false],
  ['café', 'cafe', true],
  ['cafe\u0301', 'cafe', true],
  ['naïve', 'naive', true],
  ['cafe', 'cafè', true],
  ['dog', 'đog', true],
  ['don’t', "don't", true],
  ["don't", 'don’t', true],
  ["don't", 'dont ', false],
  ['ice cream', 'ice cream', true],
  ['ice cream', 'icecreams', false],
])('"%s" typed as "%s" is right: %s', (word, typed, isRight) => {
  expect(isSpelledRight(lettersOf(word), lettersOf(typed))).toBe(isRight);
});
