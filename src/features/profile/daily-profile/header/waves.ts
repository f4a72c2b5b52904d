/** The heights of the wave's bars, in units of the design, which `ratioW` scales to the screen. */
export const WAVE = [
  6, 12, 12, 9, 12, 18, 13, 9, 12, 20, 13, 12, 9, 12, 18, 13, 9, 9, 12, 18, 13, 9, 12, 20,
];

/**
 * How many bars of the wave have been played. The times are in seconds, and `duration` is 0 until it is
 * known.
 */
export const litBars = (position: number, duration: number) =>
  duration > 0 ? Math.ceil(position / (duration / WAVE.length)) : 0;

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

export function timeLeft(position: number, duration: number) {
  const left = Math.max(0, duration - position);
  return `${twoDigits(left / 60)}:${twoDigits(left % 60)}`;
}
