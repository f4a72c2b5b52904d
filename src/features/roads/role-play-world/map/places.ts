import { withoutNoise } from '#/utils/numbers';

import type { World } from '../read-world';
import type { Cell, Margin, WorldElement } from '../records';

interface Box {
  least: Cell;
  greatest: Cell;
}

const sizeOf = ({ layout }: WorldElement): Cell => layout?.size ?? { x: 0, y: 0 };

/** The lower left corner of a drawing, in cells. */
function cornerOf(element: WorldElement): Cell {
  const { position: { x = 0, y = 0, z_offset = 0 } = {}, base_offset } = element.layout ?? {};
  const { left = 0, top = 0 } = base_offset ?? {};
  return { x: x - left, y: y - top + z_offset * sizeOf(element).y };
}

/**
 * The size of a cell, in points. The world is as wide as the screen, or narrower on a short screen, so that
 * all rows of the grid stay in sight.
 */
export function cellSizeIn(window: Cell, { grid, margin, scene }: World) {
  const columns = margin.left + grid.x + margin.right;
  const middle = columns / scene.aspectRatio / 2;
  const farthestRow = Math.max(middle - margin.bottom, margin.bottom + grid.y - middle);
  return Math.min(window.x / columns, window.y / 2 / farthestRow);
}

/** The place and size of a drawing, in points from the lower left corner of the world. */
export function boxOf(element: WorldElement, margin: Margin, partHeight: number) {
  const corner = cornerOf(element);
  const size = sizeOf(element);
  return {
    left: (margin.left + corner.x) * partHeight,
    bottom: (margin.bottom + corner.y) * partHeight,
    width: size.x * partHeight,
    height: size.y * partHeight,
  };
}

/**
 * The corner from which an element's collision points are counted. This is the corner of its drawing if the
 * whole drawing takes taps, and otherwise the corner of its cell.
 */
function startOf(element: WorldElement): Cell {
  const { position = { x: 0, y: 0 }, tap_collision_points: taps = [] } = element.layout ?? {};
  const size = sizeOf(element);
  return taps.length === withoutNoise(size.x * size.y) ? cornerOf(element) : position;
}

/** The smallest box that contains all points. */
function spanOf(start: Cell, points: readonly Cell[] = []): Box | undefined {
  if (!points.length) return undefined;
  const columns = points.map(({ x }) => withoutNoise(start.x + x));
  const rows = points.map(({ y }) => withoutNoise(start.y + y));
  return {
    least: { x: Math.min(...columns), y: Math.min(...rows) },
    greatest: { x: Math.max(...columns), y: Math.max(...rows) },
  };
}

const range = (from: number, to: number) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => from + index);

function cellsUnder(element: WorldElement) {
  const points = element.layout?.path_collision_points;
  const span = spanOf(startOf(element), points);
  if (!span) return [];
  const { least, greatest } = span;
  // A single point isn't rounded, so a point between two cells blocks neither.
  if (points?.length === 1) return [least];
  return range(Math.round(least.x), Math.floor(greatest.x)).flatMap((x) =>
    range(Math.round(least.y), Math.floor(greatest.y)).map((y) => ({ x, y })),
  );
}

/** The cells that nobody can enter. */
export const getObstaclesElement = (elements: readonly WorldElement[]) =>
  elements.flatMap(cellsUnder);

/**
 * Whether a point of the grid is inside a box. The box includes the whole of its last row and column.
 * @public
 */
export const isPointInsideBox = ({ x, y }: Cell, { least, greatest }: Box) =>
  x >= least.x && x < greatest.x + 1 && y >= least.y && y <= greatest.y + 1;

/** Finds the person or thing that is hit by a tap at this point of the grid. */
export const checkClickInElement = (point: Cell, elements: readonly WorldElement[]) =>
  elements.find((element) => {
    // A drawing may be raised above its cell, so the rows that take taps are counted from the drawing's
    // lower edge.
    const start = { x: startOf(element).x, y: cornerOf(element).y };
    const span = spanOf(start, element.layout?.tap_collision_points);
    return span && isPointInsideBox(point, span);
  });
