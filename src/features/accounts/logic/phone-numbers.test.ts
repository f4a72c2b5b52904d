import { isVietnamesePhoneNumberValid } from './phone-numbers';

it.each([
  ['0912345678', true],
  ['091234567', false],
  ['09123456789', false],
  ['1912345678', false],
  ['+84912345678', false],
  ['84912345678', false],
  ['0912345678x', false],
  // Only letters and digits make another number of it.
  ['0912345678.', true],
  ['', false],
])('%p is a number to dial: %p', (text, isValid) =>
  expect(isVietnamesePhoneNumberValid(text)).toBe(isValid),
);
