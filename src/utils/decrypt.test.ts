import { scramble } from '../../server/core/scramble';
import { decrypt } from './decrypt';

const KEY = 'abcdefghijklmnop';

const base64 = (text: string) => Buffer.from(text).toString('base64');

it('reads back what the server scrambled', () => {
  const value = {
    title: 'Chào buổi sáng, bạn khoẻ không? 🥲',
    words: ['đường', 'phở'],
    score: 0.5,
  };
  expect(decrypt(KEY, scramble(KEY, value))).toEqual(value);
});

it('goes on with the last character of the key', () => {
  // The 20 digits against "abcdefghijklmnop" and then four times "p".
  const digits = '12345678901234567890';
  const codes = [...digits].map((digit, i) => digit.charCodeAt(0) ^ (i < 16 ? 97 + i : 112));
  expect(decrypt(KEY, base64(String.fromCharCode(...codes)))).toBe(Number(digits));
});

describe('stray characters', () => {
  const SAME = '\0'; // A key that changes nothing.
  const text = base64('"abcd"');

  it.each([
    ['are skipped', `${text.slice(0, 4)}\r\n${text.slice(4)}==`],
    ['may stand alone when the length still fits', `${text}..`],
  ])('%s', (_, scrambled) => expect(decrypt(SAME, scrambled)).toBe('abcd'));

  it.each([
    ['one line break too many for the length', `${text.slice(0, 4)}\n${text.slice(4)}`],
    ['a length that no encoder writes', 'IjEiI'],
    ['an empty text', ''],
    ['no text', undefined],
    ['a record', { success: true }],
    ['text that is not JSON', base64('abc')],
  ])('fail: %s', (_, scrambled) => expect(() => decrypt(SAME, scrambled as string)).toThrow());
});
