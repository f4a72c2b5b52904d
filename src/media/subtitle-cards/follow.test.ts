import { cardAt, inOrder, lastReachable } from './follow';

/** Lines of two seconds each, with pauses of one second, starting at 1 s. */
const lines = inOrder([
  { id: 3, start_time: '7000', end_time: '9000' },
  { id: 1, start_time: '1000', end_time: 3000 },
  { id: 2, start_time: 4000, end_time: '6000' },
]);

it('sorts lines by their times, even if these are strings', () => {
  expect(lines.map(({ id }) => id)).toEqual([1, 2, 3]);
});

it.each([
  ['a film that continues after its last line', 10, 2],
  ['a last line that ends with the film', 9, 1],
  ['a film that ends in its first line', 2, -1],
  ['a film whose length is not known', 0, -1],
])('finds the last reachable card, given %s (%d s): %d', (_, duration, last) => {
  expect(lastReachable(lines, duration)).toBe(last);
});

it.each([
  ['before the first line', 0.9, 0],
  ['a little ahead of a line', 3.75, 1],
  ['in a pause', 3.5, undefined],
  ['after the last reachable line', 6.2, 1],
  ['in a line that is not reachable', 8, 2],
])('finds the card for a position %s (%d s): %p', (_, position, card) => {
  expect(cardAt(lines, position, 1)).toBe(card);
});

it('finds no card in a film without lines', () => {
  expect(cardAt([], 5, lastReachable([], 10))).toBeUndefined();
});
