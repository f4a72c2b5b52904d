/*
 * Checks the number and the spacing of the random hints, at the start and after a wrong try.
 */
import { firstHints, withMoreHints } from './hints';

test.each([
  [0, 0],
  [1, 1],
  [2, 2],
  [3, 1],
  [5, 3],
  [6, 1],
  [7, 2],
  [8, 1],
  [10, 3],
])('a word of %i letters starts with %i hints', (length, count) => {
  const hints = firstHints(length);
  expect(hints).toHaveLength(count);
  // Dropping positions outside the word and then duplicates must leave the count unchanged.
  expect(new Set(hints.filter((at) => at >= 0 && at < length)).size).toBe(count);
});

// The number added depends on the open letters: with 8 letters and 2 hints, 6 are open and 2 are
// added.
test.each([
  { length: 2, hints: [0, 1], added: 0 },
  { length: 1, hints: [], added: 1 },
  { length: 4, hints: [], added: 1 },
  { length: 5, hints: [], added: 2 },
  { length: 8, hints: [2, 5], added: 2 },
  { length: 8, hints: [3], added: 3 },
  { length: 12, hints: [], added: 3 },
])('a word of $length letters with hints $hints gets $added more, none side by side', (row) => {
  const { length, hints, added } = row;
  const open = [...Array(length).keys()].filter((at) => !hints.some((hint) => hint === at));

  // Enough repetitions to get every possible result of the random choice.
  const draws = new Set(Array.from({ length: 2000 }, () => withMoreHints(hints, length).join()));
  for (const draw of draws) {
    const all = draw.split(',').map(Number);
    // Neighbours are counted among the open letters only. With a hint at 3, positions 2 and 4 are
    // places 2 and 3, so they may not both be picked.
    const places = open.flatMap((at, place) => (all.includes(at) ? [place] : []));
    expect(all).toHaveLength(hints.length + added);
    expect(all).toEqual(expect.arrayContaining(hints));
    expect(places).toHaveLength(added);
    expect(places.filter((place) => places.includes(place + 1))).toEqual([]);
  }
});
