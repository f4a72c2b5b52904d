import { ratioW } from '#/theme/scale';

import { firstInSight, isInSight, stepOfSwipe } from './carousel';

it.each([
  [-1, 0],
  [3, 0],
  [5, 2],
])('with level %i selected, starts the row at level %i', (selected, first) =>
  expect(firstInSight(selected)).toBe(first),
);

it.each([
  [50, 0],
  [51, -1],
  [-50, 0],
  [-51, 1],
])('turns a swipe by %i points into a step of %i', (movedBy, step) =>
  expect(stepOfSwipe(movedBy)).toBe(step),
);

it.each([
  [0, 0, true],
  [0, 40, false],
  [4, 0, false],
  [4, 40, true],
  // The end of a long row.
  [11, 627, true],
])('says whether level %i is in sight at a scroll offset of %i: %s', (index, offset, expected) =>
  expect(isInSight(index, ratioW(offset), ratioW(375))).toBe(expected),
);
