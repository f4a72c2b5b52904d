// The background music of the short films, which plays in a loop.
import { playRound, strike } from '../instrument.mjs';

const BEAT = 0.4;
const BEATS = 16;

/** The notes of each bar: a low one, and the three of the chord above it. */
const BARS = [
  ['C3', 'E4', 'G4', 'C5'],
  ['A3', 'E4', 'A4', 'C5'],
  ['F3', 'F4', 'A4', 'C5'],
  ['G3', 'D4', 'G4', 'B4'],
];
/** How the chord of each bar is played: [half beat, index of the note in its bar, loudness], ... */
const PATTERN = [
  [2, 1, 0.5],
  [3, 2, 0.4],
  [4, 3, 0.6],
  [6, 2, 0.45],
  [7, 1, 0.35],
];
/** The melody: [half beat from the start, pitch, loudness], ... */
const TUNE = [
  [0, 'E5', 0.7],
  [4, 'G5', 0.6],
  [8, 'E5', 0.6],
  [11, 'D5', 0.4],
  [12, 'C5', 0.6],
  [16, 'A4', 0.6],
  [19, 'C5', 0.5],
  [20, 'F5', 0.7],
  [24, 'D5', 0.7],
  [28, 'B4', 0.5],
];
/**
 * The volume of the loudest moment, from 0 to 1. It is low, so that the voices can be understood over the
 * music.
 */
const PEAK = 0.12;

/** Returns 16-bit samples, `rate` per second. */
export const dubMusic = (rate) => playRound(BEATS * BEAT, playTune, { rate, peak: PEAK });

function playTune(samples) {
  const play = (halfBeat, pitch, loudness, damp) =>
    strike(samples, [(halfBeat * BEAT) / 2, pitch, loudness, { damp }]);
  BARS.forEach((notes, bar) => {
    play(bar * 8, notes[0], 0.9, 2.2);
    for (const [at, note, loudness] of PATTERN) play(bar * 8 + at, notes[note], loudness, 1.4);
  });
  for (const [at, pitch, loudness] of TUNE) play(at, pitch, loudness, 1.8);
}
