import { scramble } from '../../server/core/scramble';
import { decrypt } from './decrypt';

const KEY = 'abcdefghijklmnop';

const base64 = (text: string) => Buffer.from(text).toString('base64');

it('reads what the server has scrambled', () => {
  const value = {
    title: 'Chào buổi sáng, bạn khoẻ không? 🥲',
    words: ['đường', 'phở'],
    score: 0.5,
  };
  expect(decrypt(KEY, scramble(KEY, value))).toEqual(value);
});

it('repeats the last character of a key that is too short', () => {
  // The 20 digits, scrambled with "abcdefghijklmnop" and then four times "p".
  const digits = '12345678901234567890';
  const codes = [...digits].map((digit, i) => digit.charCodeAt(0) ^ (i < 16 ? 97 + i : 112));
  expect(decrypt(KEY, base64(String.fromCharCode(...codes)))).toBe(Number(digits));
});

describe('a scrambled text', () => {
  const SAME = '\0'; // This key changes nothing.
  const text = base64('"abcd"');

  it.each([
    ['may contain line breaks', `${text.slice(0, 4)}\r\n${text.slice(4)}==`],
    ['may end with stray characters', `${text}..`],
  ])('%s', (_, scrambled) => expect(decrypt(SAME, scrambled)).toBe('abcd'));

  it.each([
    ['too long by a single line break', `${text.slice(0, 4)}\n${text.slice(4)}`],
    ['of a length that no encoder writes', 'IjEiI'],
    ['empty', ''],
    ['missing', undefined],
    ['a record', { success: true }],
    ['no JSON when unscrambled', base64('abc')],
  ])('is refused if it is %s', (_, scrambled) =>
    expect(() => decrypt(SAME, scrambled as string)).toThrow(),
  );
});
