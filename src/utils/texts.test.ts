import {
  capitalizeFirstLetter,
  encodeSpecialCharacter,
  getTextIndexByTag,
  groupText,
  removeAccents,
  replaceAll,
  replaceNewlines,
  snakeCaseContent,
} from './texts';

it('removes Vietnamese accents, and keeps capitals and everything else', () => {
  expect(removeAccents('Đường đến Ỷ Lan, café naïve ñ 🥲')).toBe(
    'Duong den Y Lan, cafe naïve ñ 🥲',
  );
});

it.each([
  ['a.b axb a.b', 'a.b', '-', '- axb -'],
  ['one two', 'two', '$&', 'one $&'],
  ['aaa', 'aa', 'b', 'ba'],
  ['same', '', '-', 'same'],
])('replaces texts literally: in %j, %j becomes %j', (text, find, replacement, result) =>
  expect(replaceAll(text, find, replacement)).toBe(result),
);

it('turns line breaks into the ends of sentences', () =>
  expect(replaceNewlines(' one\n\ntwo\nthree ')).toBe('one. two. three'));

it.each([
  ['đi học', 'Đi học'],
  ['', ''],
  [undefined, ''],
  [5, ''],
])('capitalizes the first letter of %p', (text, result) =>
  expect(capitalizeFirstLetter(text)).toBe(result),
);

it('replaces each space of a label with an underscore', () => {
  expect(snakeCaseContent('Learn  Now')).toBe('learn__now');
  expect(snakeCaseContent(undefined)).toBeUndefined();
});

it.each([
  ['0912345678', '0912 345 678'],
  [' 09 12 34 56 78 90 ', '0912 345 67890'],
  ['09123', '0912 3'],
  [undefined, ''],
])('groups the digits of %p as %p', (text, result) =>
  expect(groupText(text, [4, 3, 3])).toBe(result),
);

it('encodes special characters, but not the percent signs of the result', () => {
  expect(encodeSpecialCharacter('a_[b] 50% ?')).toBe('a%5F%5Bb%5D 50%25 ?');
});

it.each([
  ['I <g>really like</g> it <g>here</g>', [1, 2, 4, 4]],
  ['no start</g> here', [0, 1]],
  ['plain', []],
  [undefined, []],
])('finds the positions of the tagged words in %p', (text, positions) =>
  expect(getTextIndexByTag(text).flatMap(({ start, end }) => [start, end])).toEqual(positions),
);
