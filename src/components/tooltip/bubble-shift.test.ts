import { shiftOntoScreen } from './bubble-shift';

it.each([
  ['in the middle', 160, 0],
  ['at the left or top edge', 0, 58],
  ['at the right or bottom edge', 335, -58],
])('keeps a message on the screen if its control is %s', (_, start, shift) =>
  expect(shiftOntoScreen(start, 40, 140, 375)).toBe(shift),
);
