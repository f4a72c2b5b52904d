import {
  asTyped,
  capitalizeFirstLetter,
  encodeSpecialCharacter,
  getTextIndexByTag,
  groupText,
  isSameText,
  plainText,
  removeAccents,
  replaceAll,
  replaceNewlines,
  snakeCaseContent,
  wordsSaid,
} from './texts';

it('removes Vietnamese accents, and keeps capitals and everything else', () => {
  expect(removeAccents('Đường đến Ỷ Lan, café naïve ñ 🥲')).toBe(
    'Duong den Y Lan, cafe naïve ñ 🥲',
  );
});

describe('what counts as the same text', () => {
  const READINGS = {
    plain: plainText,
    typed: asTyped,
    said: (text: string) => wordsSaid(text).join(' '),
  };
  const sameFor = (one: string, other: string) => [
    ...Object.entries(READINGS).flatMap(([name, read]) => (read(one) === read(other) ? name : [])),
    ...(isSameText(one, other) ? ['same text'] : []),
  ];
  const ALL = ['plain', 'typed', 'said', 'same text'];

  it.each([
    ['I’m “fine”…', 'I\'m "fine"...', ALL],
    ['10–12 — yes', '10-12 - yes', ALL],
    [' thank\u00a0you \n so  much ', 'thank you so much', ALL],
    ['phở'.normalize('NFD'), 'phở'.normalize('NFC'), ALL],
    ['\ufeffso\u00adfa\u200b', 'sofa', ALL],
    ["I'M Fine", "i'm fine", ['typed', 'said', 'same text']],
    ['Đi café', 'di cafe', ['typed', 'said']],
    ['bán', 'bạn', ['typed', 'said']],
    ['A well-known café!', 'a well known cafe', ['said']],
    ['At 5 p.m., Mr. Brown', 'at 5pm mr brown', ['said']],
    ['Mr. & Mrs. Lee have Ph.D.s', 'mr and mrs lee have phds', ['said']],
    ['1,000 people', '1000 people', ['said']],
    ['$1.234,5 or 1,5', '1,234.5 or 1.5', ['said']],
    ['On 12.5.2024, pages 1,2,3', 'on 12/5/2024 pages 1 2 3', ['said']],
    ['Yes.I do:now', 'yes i do now', ['said']],
    ["'Rock 'n' roll' - the students' song", 'rock n roll the students song', ['said']],
    ['5', '15', []],
    ['I am 15', 'I am 5', []],
    ["it's", 'its', []],
    ['3.5', '35', []],
    ['thank you', 'thankyou', []],
  ])('%j and %j are the same: %j', (one, other, same) => expect(sameFor(one, other)).toEqual(same));

  it('hears the words of a text, and none in what is only punctuation', () => {
    expect(wordsSaid('A well-known café!')).toEqual(['a', 'well', 'known', 'cafe']);
    expect(wordsSaid('– … ❤️ _')).toEqual([]);
  });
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
