import { halfSeen } from './half-seen';

/** Ten rows, each 100 high but for the fourth, which is open. */
const heights = [100, 100, 100, 900, 100, 100, 100, 100, 100, 100];
const places = heights.map((offsetHeight, index) => ({
  offsetHeight,
  offsetTop: heights.slice(0, index).reduce((sum, height) => sum + height, 0),
}));

it.each([
  [0, [0, 1, 2]],
  [50, [0, 1, 2]],
  [51, [1, 2]],
  [250, [2]],
  // Less than half of it fits the window.
  [500, []],
  [1190, [4, 5, 6]],
  [1500, [7, 8, 9]],
])('scrolled by %i, at least half of the rows %j shows', (top, expected) => {
  expect(halfSeen([...places.keys()], { top, height: 300 }, (row) => places[row])).toEqual(
    expected,
  );
});
