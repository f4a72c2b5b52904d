import type { Cell, PlayerAction } from '../records';

/** How long the player needs for one cell, in milliseconds. */
const STEP = 200;

/** A place where a walk begins, turns or ends. */
export interface Stop extends Cell {
  /** When the player gets there, in milliseconds from the start of the walk. */
  at: number;
  /** The direction in which the player looks on the way to this stop. */
  facing?: PlayerAction;
}

export function facingTo(from: Cell, to: Cell): PlayerAction | undefined {
  'worklet';
  if (to.x !== from.x) return to.x > from.x ? 'rightState' : 'leftState';
  if (to.y !== from.y) return to.y > from.y ? 'upState' : 'downState';
  return undefined;
}

/** Returns the stops of a walk from corner to corner, without diagonals. */
export function routeThrough(start: Cell, corners: readonly Cell[]) {
  'worklet';
  const stops: Stop[] = [{ x: start.x, y: start.y, at: 0 }];
  function goTo(x: number, y: number) {
    const from = stops[stops.length - 1]!;
    const way = Math.abs(x - from.x) + Math.abs(y - from.y);
    if (way) stops.push({ x, y, at: from.at + way * STEP, facing: facingTo(from, { x, y }) });
  }
  for (const { x, y } of corners) {
    goTo(x, stops[stops.length - 1]!.y);
    goTo(x, y);
  }
  return stops;
}

/**
 * Returns where the player is at a certain time of the walk, in milliseconds from its start. The time can be
 * negative, because an animation's first frame may be dated before its start. `facing` is absent once they
 * have arrived.
 */
export function follow(stops: readonly Stop[], time: number): Cell & Pick<Stop, 'facing'> {
  'worklet';
  const passed = Math.max(time, 0);
  const next = stops.findIndex(({ at }) => at > passed);
  if (next < 1) {
    const { x, y } = stops[stops.length - 1]!;
    return { x, y };
  }
  const from = stops[next - 1]!;
  const to = stops[next]!;
  const share = (passed - from.at) / (to.at - from.at);
  return {
    x: from.x + (to.x - from.x) * share,
    y: from.y + (to.y - from.y) * share,
    facing: to.facing,
  };
}
