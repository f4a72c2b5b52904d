// How the mouth of a figure moves while it says a line.
import { paceOf, soundTimes } from './voice.mjs';

/** The mouths of talking figures, and the synthesiser's sounds for which they stand. */
const MOUTHS = {
  2: 'aa ae ah ay aw',
  3: 'ao ow oy uh uw w r',
  4: 'eh ey iy ch jh s sh t th dh z zh',
  5: 'b f m p v',
};
const ALMOST_SHUT = '1';
const SHUT = '0';

/** Seconds in which the last sound fades away. */
const FADE = 0.1;

const mouthFor = (sound) =>
  Object.keys(MOUTHS).find((mouth) => MOUTHS[mouth].split(' ').includes(sound)) ?? ALMOST_SHUT;

/** Each mouth with the second until which it stays. */
export function lipsFor(text) {
  const sounds = soundTimes(text, paceOf(text)).map(({ sound, end }) => [mouthFor(sound), end]);
  return [...sounds, [SHUT, sounds.at(-1)[1] + FADE]].map(([animation, until]) => ({
    start: +until.toFixed(2),
    animation,
  }));
}
