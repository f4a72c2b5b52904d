/** The seek line in design units: its width, and the knob's, whose middle moves along it. */
export const LINE = 279;
export const KNOB = 12;
const HALF = KNOB / 2;

/** Where the knob can be, so that it never leaves the line to the right. */
const LAST = LINE - HALF;

/** The knob's place at a position in seconds. Without a known duration it waits at the start. */
export const knobAt = (time: number, duration: number) =>
  duration > 0 ? (time / duration) * LAST : 0;

/**
 * The knob's place and the position in seconds after a drag. The right end leads a little past the
 * duration, so that the learner surely gets to the end.
 */
export function dragKnob(start: number, distance: number, duration: number) {
  'worklet';
  const place = Math.min(Math.max(start + distance, HALF), LAST);
  const time = place > HALF ? (place / (LINE - KNOB)) * duration : 0;
  return { place, time };
}
