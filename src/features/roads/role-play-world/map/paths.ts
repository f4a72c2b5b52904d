import type { Cell } from '../records';

/** The directions in which the player can walk. Their order decides between equally short paths. */
const STEPS: readonly Cell[] = [
  { x: 0, y: 1 },
  { x: 1, y: 0 },
  { x: 0, y: -1 },
  { x: -1, y: 0 },
];

const keyOf = ({ x, y }: Cell) => `${x} ${y}`;

/** Returns the cells of the shortest path, both ends included. Empty if no path leads to the goal. */
export function bfsShortestPath(start: Cell, goal: Cell, grid: Cell, obstacles: readonly Cell[]) {
  const closed = new Set([start, ...obstacles].map(keyOf));
  const isFree = (cell: Cell) =>
    cell.x >= 0 && cell.x < grid.x && cell.y >= 0 && cell.y < grid.y && !closed.has(keyOf(cell));

  const paths = [[start]];
  for (const path of paths) {
    const { x, y } = path.at(-1)!;
    if (x === goal.x && y === goal.y) return path;
    for (const step of STEPS) {
      const next = { x: x + step.x, y: y + step.y };
      if (!isFree(next)) continue;
      closed.add(keyOf(next));
      paths.push([...path, next]);
    }
  }
  return [];
}

/** Reduces a path to its two ends and its corners. */
export const mergePaths = (path: readonly Cell[]) =>
  path.filter((_, index) => {
    const before = path[index - 1];
    const after = path[index + 1];
    return !before || !after || (before.x !== after.x && before.y !== after.y);
  });
