/*
 * Checks how a layout becomes blocked cells, areas that take taps and boxes in points, and how
 * large a cell is on a given screen. The elements differ mainly in whether their tap points fill
 * the whole drawing, because that decides where their points are counted from.
 */
import { readWorld } from '../read-world';
import type { Cell, Layout } from '../records';
import { boxOf, cellSizeIn, checkClickInElement, getObstaclesElement } from './places';

/**
 * Lists the cells column by column, as the code under test does, because `toEqual` also compares
 * the order. `block(2, 2)` is (0, 0), (0, 1), (1, 0), (1, 1).
 */
const block = (columns: number, rows: number): Cell[] =>
  Array.from({ length: columns * rows }, (_, index) => ({
    x: Math.floor(index / rows),
    y: index % rows,
  }));
const element = (layout?: Layout) => ({ resource_id: 'it', layout });
const at = (x: number, y: number) => ({ x, y });

// In the third case, 4 tap points fill the 2 by 2 drawing, so points count from its corner: x = 3
// - 1 = 2 and y = 1 + 0.5 * 2 = 2.
describe('blocked cells', () => {
  it.each<[string, Layout | undefined, Cell[]]>([
    [
      'all cells of the box around the element’s collision points, column 0 and row 0 included',
      { position: at(0, 0), path_collision_points: [at(0, 0), at(2, 1)] },
      block(3, 2),
    ],
    [
      'not rounded if there is only one collision point',
      { position: at(1.5, 2), path_collision_points: [at(0, 0)] },
      [at(1.5, 2)],
    ],
    [
      'counted from the corner of the drawing if all of it takes taps',
      {
        position: { ...at(3, 1), z_offset: 0.5 },
        base_offset: { left: 1, top: 0 },
        size: at(2, 2),
        tap_collision_points: block(2, 2),
        path_collision_points: [at(0, 0), at(1, 0)],
      },
      [at(2, 2), at(3, 2)],
    ],
    [
      'complete despite floating-point errors',
      { position: at(0.7, 0), path_collision_points: [at(0.1 + 0.2, 0), at(1.1 + 0.2, 0)] },
      [at(1, 0), at(2, 0)],
    ],
    ['absent if there are no collision points', { position: at(1, 1) }, []],
    ['absent if there is no layout', undefined, []],
  ])('are %s', (_, layout, blocked) => {
    expect(getObstaclesElement([element(layout)])).toEqual(blocked);
  });
});

describe('a tap', () => {
  // Two tap points fill the 2 by 1 drawing, so it takes taps from its corner (1, 2): x from 1 to
  // just below 3, y from 2 to 3 inclusive.
  const house = element({
    position: at(2, 2),
    base_offset: { left: 1, top: 0 },
    size: at(2, 1),
    tap_collision_points: block(2, 1),
  });
  const post = element({ position: at(2, 2), size: at(4, 4), tap_collision_points: [at(0, 0)] });
  // One tap point doesn't fill the drawing, so the column is that of the cell, 4. The row is still
  // that of the raised lower edge, 1 + 1 * 2 = 3.
  const balloon = element({
    position: { ...at(4, 1), z_offset: 1 },
    base_offset: { left: 1, top: 0 },
    size: at(2, 2),
    tap_collision_points: [at(0, 0)],
  });

  it.each([
    ['hits a drawing that extends beyond its cell', at(1, 2.5), house],
    ['misses at the right edge', at(3, 2.5), undefined],
    ['hits at the upper edge', at(2.9, 3), house],
    ['misses an element without collision points', at(0, 0), undefined],
    ['hits a drawing that is raised above its cell', at(4.5, 3.5), balloon],
    ['hits nothing in the cell beneath a raised drawing', at(4.5, 1.5), undefined],
  ])('%s', (_, point, hit) => {
    expect(checkClickInElement(point, [element(), house, balloon])).toBe(hit);
  });

  it('hits the first of two elements in the same place', () => {
    // Both take taps at this point, so the order of the list decides.
    expect(checkClickInElement(at(2.5, 2.5), [post, house])).toBe(post);
  });
});

it('places a drawing by its cell, its offset and its size', () => {
  const lamp = element({
    position: { ...at(5, 10), z_offset: 0.5 },
    base_offset: { left: 0.5, top: 1 },
    size: at(2, 4),
  });
  const margin = { left: 1, right: 1, top: 2, bottom: 2 };
  // The left edge is (1 + 5 - 0.5) * 10 = 55, and the lower edge is (2 + 10 - 1 + 0.5 * 4) * 10 =
  // 130.
  expect(boxOf(lamp, margin, 10)).toEqual({ left: 55, bottom: 130, width: 20, height: 40 });
});

// The world is 12 columns wide and 22 rows high, with its middle at row 11. With a lower margin of
// 2, the grid reaches 9 rows from there, so half of 360 gives 180 / 9 = 20. With a margin of 1 it
// reaches 10 rows, which gives 18.
it.each([
  ['as wide as the screen', at(360, 640), 2, 30],
  ['narrower on a short screen, so that all rows stay in sight', at(360, 360), 2, 20],
  ['even narrower on a short screen if the grid is off centre', at(360, 360), 1, 18],
])('draws a world %s', (_, window, bottom, size) => {
  const world = readWorld({
    environment: {
      resource_id: 'map',
      grid: at(10, 18),
      grid_margin: { left: 1, right: 1, top: 4 - bottom, bottom },
    },
    assets: [{ resource_id: 'map', aspect_ratio: 12 / 22 }],
  });
  expect(cellSizeIn(window, world)).toBeCloseTo(size);
});
