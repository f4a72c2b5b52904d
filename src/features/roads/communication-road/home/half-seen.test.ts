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
  // The open one never fits the window, and is seen once it fills half of that.
  [149, [1, 2]],
  [150, [1, 2, 3]],
  [500, [3]],
  [1190, [4, 5, 6]],
  [1500, [7, 8, 9]],
])('scrolled by %i, the rows %j are seen', (top, expected) => {
  expect(halfSeen([...places.keys()], { top, height: 300 }, (row) => places[row])).toEqual(
    expected,
  );
});
