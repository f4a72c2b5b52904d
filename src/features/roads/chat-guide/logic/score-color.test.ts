import { colorOf } from './score-color';

const [GREEN, AMBER, RED] = ['#1EB91A', '#E5A72B', '#E6592C'];

it.each([
  ['ACCURACY', 10, GREEN],
  ['PRONOUNCE', 75, GREEN],
  ['PRONOUNCE', 74, AMBER],
  ['PRONOUNCE', 50, AMBER],
  ['PRONOUNCE', 49, RED],
  ['RESPONSE', 2, GREEN],
  ['RESPONSE', 3, AMBER],
  ['RESPONSE', 7, AMBER],
  ['RESPONSE', 8, RED],
])('gives a score of the type %s with the value %d the colour %s', (type, value, color) =>
  expect(colorOf({ type, value })).toBe(color),
);
