/*
 * Checks `starAt` around the row's ends and between stars 50 points wide.
 */
import { starAt } from './rating';

it.each([
  [-1, undefined],
  [0, 1],
  [50, 1],
  [51, 2],
  [150, 3],
  [199, 4],
  [200, 5],
  [249, 5],
  [250, undefined],
])('at %i points along a row of 250, finds star %s', (x, star) => {
  expect(starAt(x, 250)).toBe(star);
});
