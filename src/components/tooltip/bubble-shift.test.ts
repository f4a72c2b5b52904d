import { shiftOntoScreen } from './bubble-shift';

it.each([
  ['in the middle', 160, 0],
  ['at the left edge', 0, 58],
  ['at the right edge', 335, -58],
])('a message over a control %s', (_, px, shift) =>
  expect(shiftOntoScreen({ px, width: 40 }, 140, 375)).toBe(shift),
);
