import { formatView, formatViewText, toValidNumber, viewNumber } from './numbers';

it.each([
  [1000, 1, '1N'],
  [1500, 1, '1.5N'],
  [1200, 2, '1.2N'],
  [1150, 1, '1.2N'],
  [999, 1, '999'],
  [999_999, 1, '1000N'],
  [100, 0, '100'],
  [2e9, 1, '2T'],
  [0.5, 1, '0'],
  [-3, 1, '0'],
  [NaN, 1, '0'],
  [undefined, 1, '0'],
])('shortens %p (decimals: %p) to %p', (count, decimals, text) =>
  expect(formatView(count, decimals)).toBe(text),
);

it.each([
  [1234.6, 0, '1,235'],
  [999, 0, '999'],
  [123_456, 0, '123,456'],
  [2_500_000, 1, '2.5 Triệu'],
  [1_500_000, undefined, '2 Triệu'],
  [10_000_000, 0, '10 Triệu'],
  [3e9, 1, '3 Tỷ'],
  [undefined, 0, '0'],
])('writes out %p (decimals: %p) as %p', (count, decimals, text) =>
  expect(formatViewText(count, decimals)).toBe(text),
);

it.each([
  [15_000, '15.0N'],
  [2_000_000, '2.0Tr'],
  [9_999, 9_999],
])('shortens the count %p to %p', (count, text) => expect(viewNumber(count)).toBe(text));

it.each([
  ['  12.5kg', 12.5],
  ['-3', -3],
  ['kg', 0],
  [Infinity, 0],
  [null, 0],
])('reads from %p the number %p', (value, number) => expect(toValidNumber(value)).toBe(number));
