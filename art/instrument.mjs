// The instruments of all our sounds. A melody is a list of notes: [start in seconds, pitch, loudness,
// more].
export const RATE = 48000;

const NOTES = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
/** The frequency of a pitch such as "A4". */
const frequency = (pitch) =>
  440 * 2 ** ((NOTES[pitch[0]] - 9) / 12 + Number(pitch[pitch.length - 1]) - 4);

/**
 * A soft wooden bar over a small tube: its own tone, the tube's octave, and the two overtones that bars
 * are tuned to.
 */
const BAR = [
  { ratio: 1, level: 1, fade: 0.2 },
  { ratio: 2, level: 0.16, fade: 0.11 },
  { ratio: 3.98, level: 0.2, fade: 0.05 },
  { ratio: 9.6, level: 0.035, fade: 0.014 },
];
/** A string of nylon, plucked at a fifth of its length, which leaves out the fifth overtone. */
const STRING = [1, 2, 3, 4, 6, 7, 8].map((ratio) => ({
  ratio,
  level: Math.abs(Math.sin((Math.PI * ratio) / 5)) / ratio ** 1.3,
  fade: 0.34 / ratio ** 0.8,
}));
const ATTACK = 0.004;

/**
 * Plays one note. `slide` starts the tone that many semitones away and lets it glide home; `damp`
 * shortens the ringing, as a hand on the instrument does.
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

/**
 * Music that goes round and round: what rings on after the end is heard at the start. Gives 16-bit
 * samples, so many a second, which must be a part of 48000. `peak` is the loudest moment, from 0 to 1.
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
