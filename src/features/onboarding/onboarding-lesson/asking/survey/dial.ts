import { ratioW } from '#/theme/scale';

/** The dial's knob and its track. */
export const CIRCLE_WIDTH = ratioW(20);
export const HALF_CIRCLE = CIRCLE_WIDTH / 2;
export const LINE_WIDTH = ratioW(327);

/** From the first stop to the last. A single level has one stop, at the start. */
const WAY = LINE_WIDTH - CIRCLE_WIDTH;
export const stepOf = (levels: number) => WAY / Math.max(levels - 1, 1);

/** Where the knob is while a finger holds it: near the ends it goes all the way. */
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
