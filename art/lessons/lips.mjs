// How the mouth of a figure moves while it says a line.
import { paceOf, soundTimes } from './voice.mjs';

const [SHUT, ALMOST_SHUT] = ['0', '1'];

/**
 * The sounds for which a talking figure shows each mouth. The keys are the names of the mouths, and the
 * sounds have the speech synthesiser's names.
 */
const MOUTHS = {
  [SHUT]: 'pau',
  2: 'aa ae ah ay aw',
  3: 'ao ow oy uh uw w r',
  4: 'eh ey iy ch jh s sh t th dh z zh',
  5: 'b f m p v',
};
/** How long the last sound takes to fade, in seconds. */
const FADE = 0.1;

const mouthFor = (sound) =>
  Object.keys(MOUTHS).find((mouth) => MOUTHS[mouth].split(' ').includes(sound)) ?? ALMOST_SHUT;

/**
 * The mouths for a line, in the order in which they are shown. Despite its name, a mouth's `start` is the
 * time at which the next mouth replaces it, in seconds.
 */
export function lipsFor(text) {
  const sounds = soundTimes(text, paceOf(text)).map(({ sound, end }) => [mouthFor(sound), end]);
  return [...sounds, [SHUT, sounds.at(-1)[1] + FADE]].map(([animation, until]) => ({
    start: +until.toFixed(2),
    animation,
  }));
}
