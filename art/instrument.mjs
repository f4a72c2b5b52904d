// The instrument of all our sounds: a soft wooden bar over a small tube. A melody is a list of notes:
// [start in seconds, pitch, loudness, more].
export const RATE = 48000;

const NOTES = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
/** The frequency of a pitch such as "A4". */
const frequency = (pitch) =>
  440 * 2 ** ((NOTES[pitch[0]] - 9) / 12 + Number(pitch[pitch.length - 1]) - 4);

/** What a bar sounds: its own tone, the tube's octave, and the two overtones that bars are tuned to. */
const OVERTONES = [
  { ratio: 1, level: 1, fade: 0.2 },
  { ratio: 2, level: 0.16, fade: 0.11 },
  { ratio: 3.98, level: 0.2, fade: 0.05 },
  { ratio: 9.6, level: 0.035, fade: 0.014 },
];
const ATTACK = 0.004;

/**
 * Strikes the bar. `slide` starts the tone that many semitones away and lets it glide home;
 * `damp` shortens the ringing, as a hand on the bar does.
 */
export function strike(samples, [start, pitch, loudness, { slide = 0, damp = 1 } = {}]) {
  const base = frequency(pitch);
  // Low bars ring longer than high ones.
  const ringing = damp * (523 / base) ** 0.35;
  const phases = OVERTONES.map(() => 0);
  for (let i = Math.round(start * RATE), t = 0; i < samples.length; i += 1, t += 1 / RATE) {
    const bend = 2 ** ((slide * Math.exp(-t / 0.035)) / 12);
    const attack = t < ATTACK ? Math.sin((Math.PI / 2) * (t / ATTACK)) ** 2 : 1;
    OVERTONES.forEach(({ ratio, level, fade }, index) => {
      phases[index] += (2 * Math.PI * base * ratio * bend) / RATE;
      samples[i] +=
        Math.sin(phases[index]) * level * attack * loudness * Math.exp(-t / (fade * ringing));
    });
  }
}

/** A small wooden room: a few early echoes, each duller than the one before. */
export function addRoom(samples) {
  const echoes = [
    [0.019, 0.16],
    [0.031, 0.12],
    [0.047, 0.09],
    [0.071, 0.055],
  ];
  const dry = Float64Array.from(samples);
  for (const [delay, level] of echoes) {
    const shift = Math.round(delay * RATE);
    let dull = 0;
    for (let i = shift; i < samples.length; i += 1) {
      dull += 0.25 * (dry[i - shift] - dull);
      samples[i] += level * dull;
    }
  }
}
