/*
 * Checks the path search together with the reduction to corners, since each found path is also
 * passed to `mergePaths`.
 */
import { bfsShortestPath, mergePaths } from './paths';

type Pair = [number, number];

const cells = (pairs: Pair[]) => pairs.map(([x, y]) => ({ x, y }));
/**
 * Valid columns and rows run from 0 to 4, so 5 is already outside.
 */
const grid = { x: 5, y: 5 };

// Only cells that are stepped onto are tested for being free. A blocked start can therefore still
// be its own goal, but a blocked goal is never reached. `corners` defaults to `path`, for paths
// that have nothing to drop.
it.each<{ what: string; way: [Pair, Pair]; blocked?: Pair[]; path: Pair[]; corners?: Pair[] }>([
  {
    what: 'goes up first, then right',
    way: [
      [0, 0],
      [2, 2],
    ],
    path: [
      [0, 0],
      [0, 1],
      [0, 2],
      [1, 2],
      [2, 2],
    ],
    corners: [
      [0, 0],
      [0, 2],
      [2, 2],
    ],
  },
  {
    what: 'goes down first, then left',
    way: [
      [2, 2],
      [0, 0],
    ],
    path: [
      [2, 2],
      [2, 1],
      [2, 0],
      [1, 0],
      [0, 0],
    ],
    corners: [
      [2, 2],
      [2, 0],
      [0, 0],
    ],
  },
  {
    what: 'goes around a blocked cell',
    way: [
      [0, 0],
      [2, 0],
    ],
    blocked: [[1, 0]],
    path: [
      [0, 0],
      [0, 1],
      [1, 1],
      [2, 1],
      [2, 0],
    ],
    corners: [
      [0, 0],
      [0, 1],
      [2, 1],
      [2, 0],
    ],
  },
  {
    what: 'stays where it is',
    way: [
      [1, 1],
      [1, 1],
    ],
    blocked: [[1, 1]],
    path: [[1, 1]],
  },
  {
    what: 'finds no way to a blocked cell',
    way: [
      [0, 0],
      [1, 0],
    ],
    blocked: [[1, 0]],
    path: [],
  },
  {
    what: 'never leaves the grid',
    way: [
      [0, 0],
      [5, 0],
    ],
    path: [],
  },
  {
    what: 'finds no way to a place between two cells',
    way: [
      [0, 0],
      [1.5, 0],
    ],
    path: [],
  },
])('$what', ({ way: [start, goal], blocked = [], path, corners = path }) => {
  const found = bfsShortestPath(...(cells([start, goal]) as [never, never]), grid, cells(blocked));
  expect(found).toEqual(cells(path));
  // In the first case (0, 1) is dropped because its neighbours share column 0, and (0, 2) stays
  // because its neighbours differ in both column and row.
  expect(mergePaths(found)).toEqual(cells(corners));
});
