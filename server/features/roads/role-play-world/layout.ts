import type { Cell, Layout } from '../../../../src/features/roads/role-play-world/records';
import type { Place } from './written-world';

/** All cells of a rectangle, starting at its lower left. */
export const cells = (columns: number, rows: number): Cell[] =>
  Array.from({ length: columns * rows }, (_, at) => ({
    x: at % columns,
    y: Math.floor(at / columns),
  }));

/**
 * The layout of a person or a thing. It blocks the cells that the drawing covers. Otherwise the learner's
 * figure, which is always in front, could walk over the drawing.
 */
export function standing([x, y]: Place, [width, height]: [number, number]): Layout {
  const columns = Math.floor(width);
  const hidden = cells(columns, Math.round(height));
  return {
    position: { x, y },
    base_offset: { left: (width - columns) / 2, top: 0 },
    size: { x: width, y: height },
    tap_collision_points: hidden,
    path_collision_points: hidden,
  };
}
