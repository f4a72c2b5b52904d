import { ratioW } from '#/theme/scale';

/** The widths of the dial's knob and of its track. */
export const CIRCLE_WIDTH = ratioW(20);
export const HALF_CIRCLE = CIRCLE_WIDTH / 2;
export const LINE_WIDTH = ratioW(327);

/** The distance from the first stop to the last. `stepOf` returns the distance between two stops. */
const WAY = LINE_WIDTH - CIRCLE_WIDTH;
export const stepOf = (levels: number) => WAY / Math.max(levels - 1, 1);

/** The knob's position while it is dragged. Close to an end of the track, it snaps to that end. */
export function heldAt(x: number) {
  'worklet';
  if (x < HALF_CIRCLE) return 0;
  return x <= LINE_WIDTH - HALF_CIRCLE ? x : WAY;
}

/** The level whose stop is nearest, counted from 0. */
export function nearestLevel(place: number, levels: number) {
  'worklet';
  const stop = Math.round(place / (WAY / Math.max(levels - 1, 1)));
  return Math.min(stop, Math.max(levels - 1, 0));
}
