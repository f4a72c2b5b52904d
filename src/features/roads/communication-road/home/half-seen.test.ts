import { halfSeen } from './half-seen';

/** The heights of ten rows. The fourth is an open topic. */
const heights = [100, 100, 100, 900, 100, 100, 100, 100, 100, 100];
const places = heights.map((offsetHeight, index) => ({
  offsetHeight,
  offsetTop: heights.slice(0, index).reduce((sum, height) => sum + height, 0),
}));

it.each([
  [0, [0, 1, 2]],
  [50, [0, 1, 2]],
  [51, [1, 2]],
  // The open topic is taller than the visible part of the list. It counts as seen once it fills half of that
  // part.
  [149, [1, 2]],
  [150, [1, 2, 3]],
  [500, [3]],
  [1190, [4, 5, 6]],
  [1500, [7, 8, 9]],
])('finds the rows in view at the scroll offset %i: %j', (top, expected) => {
  expect(halfSeen([...places.keys()], { top, height: 300 }, (row) => places[row])).toEqual(
    expected,
  );
});
