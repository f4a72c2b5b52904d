// The sounds of a café in which the learner talks: the bell on its door, and guests and cups in the
// background.
import { RATE, speak } from './voice.mjs';

const toBuffer = (samples) =>
  Buffer.from(Int16Array.from(samples, (value) => value * 32767).buffer);

/**
 * Adds a ringing tone. What still rings at the end continues at the beginning, so that the sound can be
 * looped.
 */
function ring(samples, start, pitch, loudness, fade) {
  const length = Math.min(samples.length, Math.round(fade * 7 * RATE));
  for (let i = 0; i < length; i += 1) {
    const time = i / RATE;
    const tone =
      Math.sin(2 * Math.PI * pitch * time) + 0.4 * Math.sin(5.4 * Math.PI * pitch * time);
    const at = (Math.round(start * RATE) + i) % samples.length;
    samples[at] += loudness * tone * Math.exp(-time / fade);
  }
}

export function doorBell() {
  const samples = new Float64Array(1.8 * RATE);
  ring(samples, 0.02, 1568, 0.16, 0.22);
  ring(samples, 0.2, 1976, 0.18, 0.24);
  ring(samples, 0.34, 1568, 0.08, 0.24);
  return toBuffer(samples);
}

const CHAT = [
  'Did you see her at the market yesterday morning?',
  'We could take the train and walk along the river.',
  'My brother is looking for a new job again.',
  'That was the best film I have seen this year.',
  'Let me tell you what happened on the way here.',
  'The children are going to love their new school.',
  'I would rather stay at home when it rains.',
  'Nobody knew the answer, so we asked the teacher.',
];
const SECONDS = 12;

/**
 * The background noise of the café, for a loop. The voices are played backwards: nobody can understand them,
 * so they don't distract from the talk.
 */
export function murmur() {
  const samples = new Float64Array(SECONDS * RATE);
  CHAT.forEach((text, place) => {
    const voice = speak(text, 0.85, place % 2 ? 0.8 : 1);
    const length = voice.length / 2;
    const start = Math.round((place / CHAT.length) * samples.length);
    for (let i = 0; i < length; i += 1) {
      samples[(start + i) % samples.length] += voice.readInt16LE((length - 1 - i) * 2) / 32768;
    }
  });
  // A low-pass filter makes the voices sound far away. It goes through the loop twice, so that the end leads
  // into the beginning without a click.
  let dull = 0;
  for (let i = 0; i < 2 * samples.length; i += 1) {
    const at = i % samples.length;
    dull += 0.12 * (samples[at] - dull);
    if (i >= samples.length) samples[at] = 0.12 * dull;
  }
  for (const [start, pitch] of [
    [1.3, 3300],
    [1.42, 3900],
    [5.1, 2900],
    [8.7, 3600],
    [8.95, 3100],
  ]) {
    ring(samples, start, pitch, 0.008, 0.06);
  }
  return toBuffer(samples);
}
