/*
 * Checks how films are grouped into rows, using a short notation: each row becomes its title
 * followed by the ids of its films.
 */
import { rowsByCategory } from './by-category';

const listed = (...entries: [id: number, category_name?: string][]) =>
  rowsByCategory(entries.map(([id, category_name]) => ({ id, category_name }))).map(
    ({ title, videos }) => [title, ...videos.map(({ id }) => id)],
  );

// Films 1, 3 and 4 share a category, so they make two rows, and the second has no title.
it('adds the films of later pages to their categories, and keeps the order of the categories', () => {
  expect(
    listed([1, 'Phim'], [2, 'Nhạc'], [3, 'Phim'], [4, 'Phim'], [5, 'Tin'], [6, 'Nhạc']),
  ).toEqual([
    ['Phim', 1, 3],
    [undefined, 4],
    ['Nhạc', 2, 6],
    ['Tin', 5],
  ]);
});

it('lists films without a category as well', () => {
  expect(listed([1], [2, 'Phim'], [3])).toEqual([
    ['', 1, 3],
    ['Phim', 2],
  ]);
});
