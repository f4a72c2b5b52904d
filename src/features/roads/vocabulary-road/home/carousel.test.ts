import { ratioW } from '#/theme/scale';

import { firstInSight, isInSight, stepOfSwipe } from './carousel';

it.each([
  [-1, 0],
  [3, 0],
  [5, 2],
])('with level %i selected the row begins at %i', (selected, first) =>
  expect(firstInSight(selected)).toBe(first),
);

it.each([
  [50, 0],
  [51, -1],
  [-50, 0],
  [-51, 1],
])('a swipe by %i leads on by %i', (movedBy, step) => expect(stepOfSwipe(movedBy)).toBe(step));

it.each([
  [0, 0, true],
  [0, 40, false],
  [4, 0, false],
  [4, 40, true],
  // At the end of a long row.
  [11, 627, true],
])('level %i, with the row scrolled by %i: in sight %s', (index, offset, expected) =>
  expect(isInSight(index, ratioW(offset), ratioW(375))).toBe(expected),
);
