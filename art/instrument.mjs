// The instruments that play the app's sound effects and the music. A note is [start in seconds, pitch,
// loudness, options].
export const RATE = 48000;

const NOTES = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
/** The frequency of a pitch such as "A4". */
const frequency = (pitch) =>
  440 * 2 ** ((NOTES[pitch[0]] - 9) / 12 + Number(pitch[pitch.length - 1]) - 4);

/**
 * The overtones of a wooden bar over a small tube: the bar's own tone, the octave from the tube, and the two
 * overtones to which such bars are tuned.
 */
const BAR = [
  { ratio: 1, level: 1, fade: 0.2 },
  { ratio: 2, level: 0.16, fade: 0.11 },
  { ratio: 3.98, level: 0.2, fade: 0.05 },
  { ratio: 9.6, level: 0.035, fade: 0.014 },
];
/**
 * The overtones of a nylon string. It is plucked at a fifth of its length, which silences the overtone with
 * five times the string's frequency.
 */
const STRING = [1, 2, 3, 4, 6, 7, 8].map((ratio) => ({
  ratio,
  level: Math.abs(Math.sin((Math.PI * ratio) / 5)) / ratio ** 1.3,
  fade: 0.34 / ratio ** 0.8,
}));
const ATTACK = 0.004;

/**
 * Adds a note to the samples. With `slide`, the note starts that many semitones higher (or lower, if
 * negative) and glides to its pitch. With a `damp` below 1 it fades sooner, as if a hand touched the
 * instrument.
 */
function sound(overtones, samples, [start, pitch, loudness, { slide = 0, damp = 1 } = {}]) {
  const base = frequency(pitch);
  // Low tones ring longer than high ones.
  const ringing = damp * (523 / base) ** 0.35;
  const phases = overtones.map(() => 0);
  for (let i = Math.round(start * RATE), t = 0; i < samples.length; i += 1, t += 1 / RATE) {
    const bend = 2 ** ((slide * Math.exp(-t / 0.035)) / 12);
    const attack = t < ATTACK ? Math.sin((Math.PI / 2) * (t / ATTACK)) ** 2 : 1;
    overtones.forEach(({ ratio, level, fade }, index) => {
      phases[index] += (2 * Math.PI * base * ratio * bend) / RATE;
      samples[i] +=
        Math.sin(phases[index]) * level * attack * loudness * Math.exp(-t / (fade * ringing));
    });
  }
}

export const strike = (samples, note) => sound(BAR, samples, note);
export const pluck = (samples, note) => sound(STRING, samples, note);

/** Adds the echo of a small wooden room: a few early reflections, each quieter than the one before. */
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

/**
 * Music for a loop: notes that still ring at the end continue at the start. Returns 16-bit samples, `rate`
 * per second. `rate` must be a divisor of 48000. `peak` is the volume of the loudest moment, from 0 to 1.
 */
export function playRound(seconds, play, { rate, peak }) {
  const length = Math.round(seconds * RATE);
  const samples = new Float64Array(2 * length);
  play(samples);
  addRoom(samples);

  const loop = samples.slice(0, length).map((value, at) => value + samples[at + length]);
  const loudest = loop.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const step = RATE / rate;
  const wave = Int16Array.from(
    { length: Math.round(length / step) },
    (_, at) => (loop[at * step] / loudest) * peak * 32767,
  );
  return Buffer.from(wave.buffer);
}
