/** The widths of the seek line and of its knob, in design units. */
export const LINE = 279;
export const KNOB = 12;
const HALF = KNOB / 2;

/** The last position of the knob's middle, at which the knob's right edge is at the end of the line. */
const LAST = LINE - HALF;

/**
 * The position of the knob's middle at a time in seconds. While the duration is unknown, the knob stays at
 * the start.
 */
export const knobAt = (time: number, duration: number) =>
  duration > 0 ? (time / duration) * LAST : 0;

/**
 * The position of the knob's middle after a drag, and the time there in seconds. At the right end, the time
 * is a little past the duration, so that the learner certainly reaches the end.
 */
export function dragKnob(start: number, distance: number, duration: number) {
  'worklet';
  const place = Math.min(Math.max(start + distance, HALF), LAST);
  const time = place > HALF ? (place / (LINE - KNOB)) * duration : 0;
  return { place, time };
}
