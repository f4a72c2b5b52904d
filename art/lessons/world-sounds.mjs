// The music of the worlds to walk through, and the click of their buttons.
import { playRound, pluck, strike } from '../instrument.mjs';
import { RATE } from './voice.mjs';

const BEATS_IN_BAR = 4;
/** The volume of the music's loudest moment, from 0 to 1. It is low because people talk over the music. */
const PEAK = 0.2;

/** The town's music: a ukulele at walking pace, and a tune on wooden bars. */
const town = {
  beat: 0.5,
  /**
   * How much later the second half of each beat comes, as a fraction of a beat. This makes the rhythm swing
   * slightly.
   */
  swing: 0.1,
  /** The notes of each bar: a low one, then the strings of a chord. */
  chords: [
    ['C3', 'G4', 'C4', 'E4', 'C5'],
    ['A3', 'A4', 'C4', 'E4', 'C5'],
    ['F3', 'A4', 'C4', 'F4', 'A4'],
    ['G3', 'G4', 'D4', 'G4', 'B4'],
    ['C3', 'G4', 'C4', 'E4', 'C5'],
    ['E3', 'G4', 'E4', 'G4', 'B4'],
    ['F3', 'A4', 'C4', 'F4', 'A4'],
    ['G3', 'G4', 'D4', 'F4', 'B4'],
    ['F3', 'A4', 'C4', 'F4', 'A4'],
    ['C3', 'G4', 'C4', 'E4', 'C5'],
    ['G3', 'G4', 'D4', 'F4', 'B4'],
    ['C3', 'G4', 'C4', 'E4', 'C5'],
  ],
  /** The accompaniment of each bar: [half beat, index of the note in the chord, loudness], ... */
  steps: [
    [0, 0, 0.9],
    [2, 2, 0.4],
    [2, 3, 0.4],
    [2, 4, 0.45],
    [3, 1, 0.3],
    [4, 0, 0.6],
    [5, 3, 0.25],
    [6, 2, 0.4],
    [6, 3, 0.4],
    [6, 4, 0.45],
    [7, 1, 0.25],
  ],
  accompany: pluck,
  /** The tune, bar by bar: each half beat with the pitch that is played on it. */
  tune: [
    '0 G5 2 E5 3 C5 4 D5 6 E5',
    '0 C5 5 A4 6 C5',
    '0 A4 2 C5 4 F5 6 E5',
    '0 D5 6 E5 7 F5',
    '0 G5 2 E5 3 C5 4 D5 6 E5',
    '0 G5 5 E5 6 G5',
    '0 A5 2 G5 3 F5 4 E5 6 F5',
    '0 D5 6 G5',
    '0 A5 3 G5 4 F5 6 A5',
    '0 G5 3 E5 4 C5',
    '0 D5 2 E5 4 F5 6 B4',
    '0 C5',
  ],
  tuneLoudness: 0.5,
};

/** The island's music: large bars, struck slowly. */
const island = {
  beat: 0.75,
  swing: 0,
  chords: [
    ['C3', 'G3', 'E4', 'G4', 'C5'],
    ['F3', 'C4', 'F4', 'A4', 'C5'],
    ['C3', 'G3', 'E4', 'G4', 'C5'],
    ['G3', 'D4', 'G4', 'B4', 'D5'],
    ['A3', 'E4', 'A4', 'C5', 'E5'],
    ['F3', 'C4', 'F4', 'A4', 'C5'],
    ['G3', 'D4', 'F4', 'B4', 'D5'],
    ['C3', 'G3', 'E4', 'G4', 'C5'],
  ],
  steps: [
    [0, 0, 1],
    [1, 2, 0.35],
    [3, 1, 0.5],
    [3, 3, 0.4],
    [4, 4, 0.3],
    [6, 2, 0.45],
    [6, 3, 0.4],
    [7, 1, 0.3],
  ],
  accompany: strike,
  tune: [
    '0 E5 3 G5 6 A5',
    '0 C6 3 A5',
    '0 G5 3 E5 6 D5',
    '0 D5',
    '0 E5 3 G5 6 A5',
    '0 C6 3 A5 6 G5',
    '0 F5 3 D5 6 B4',
    '0 C5',
  ],
  tuneLoudness: 0.6,
};

const pieces = { town, island };

export function worldMusic(place) {
  const { beat, swing, chords, steps, accompany, tune, tuneLoudness } = pieces[place];
  const at = (bar, half) => (bar * BEATS_IN_BAR + half / 2 + (half % 2) * swing) * beat;

  const play = (samples) =>
    chords.forEach((chord, bar) => {
      // The accompaniment stops early in the last bar. Some players leave a gap before the loop starts
      // again, which then sounds like a pause in the music.
      const last = bar === chords.length - 1 ? 4 : Infinity;
      for (const [half, note, loudness] of steps.filter(([half]) => half <= last)) {
        accompany(samples, [at(bar, half), chord[note], loudness, { damp: 1.8 }]);
      }
      for (const [, half, pitch] of tune[bar].matchAll(/(\d) (\w+)/g)) {
        strike(samples, [at(bar, Number(half)), pitch, tuneLoudness, { damp: 2 }]);
      }
    });
  return playRound(chords.length * BEATS_IN_BAR * beat, play, { rate: RATE, peak: PEAK });
}

/** The click of a button, which sounds like a fingernail on wood. */
export function worldClick() {
  const play = (samples) => {
    strike(samples, [0.002, 'G5', 1, { damp: 0.22, slide: 3 }]);
    strike(samples, [0.002, 'C5', 0.5, { damp: 0.2 }]);
  };
  return playRound(0.16, play, { rate: RATE, peak: 0.8 });
}
