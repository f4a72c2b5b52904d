import { shiftOntoScreen } from './bubble-shift';

it.each([
  ['in the middle', 160, 0],
  ['at the first edge', 0, 58],
  ['at the last edge', 335, -58],
])('keeps a message on the screen beside a control %s', (_, start, shift) =>
  expect(shiftOntoScreen(start, 40, 140, 375)).toBe(shift),
);
