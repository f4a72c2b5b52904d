import type { Cell, WorldObject } from '../../../../src/features/roads/role-play-world/records';

const row = (length: number) => Array.from({ length }, (_, at) => at);

/** All cells from the lower left one on. */
export const block = (columns: number, rows: number): Cell[] =>
  row(columns).flatMap((x) => row(rows).map((y) => ({ x, y })));

/** Somebody who stands on a cell. The player comes up to the side where there is room. */
export const person = (
  resource_id: string,
  [x, y]: [number, number],
  side: 1 | -1,
  more: Partial<WorldObject> = {},
): WorldObject => ({
  resource_id,
  is_turning: true,
  layout: {
    position: { x, y },
    base_offset: { left: 0.3, top: 0 },
    size: { x: 1.6, y: 2.7 },
    tap_collision_points: block(1, 3),
    path_collision_points: block(1, 3),
    interaction_location: { x: 2 * side, y: 0 },
  },
  ...more,
});

/** A thing that stands on `columns` cells and hides `rows`. */
export const thing = (
  resource_id: string,
  [x, y]: [number, number],
  [columns, rows]: [number, number],
  more: Partial<WorldObject> = {},
): WorldObject => ({
  resource_id,
  layout: {
    position: { x, y },
    size: { x: columns, y: rows },
    tap_collision_points: block(columns, rows),
    path_collision_points: block(columns, rows),
  },
  ...more,
});
