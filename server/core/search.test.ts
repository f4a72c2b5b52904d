/** @jest-environment node */
import type { Call } from './call';
import { holds, keywordIn } from './search';

it.each([
  ['Wi-Fi at home', 'wifi, wi fi, wi-fi, Wi‑F'],
  ['Free wifi', 'wifi, wi-fi'],
  ['Don’t pay 50.000 đồng', "dont, don't, 50000 dong"],
])('finds %j by the beginnings of its words: %s', (text, typed) => {
  const isFound = (keyword: string) =>
    holds(text, keywordIn({ query: { keyword } } as never as Call));
  expect(typed.split(', ').filter(isFound).join(', ')).toBe(typed);
  expect(isFound('i')).toBe(false);
});
