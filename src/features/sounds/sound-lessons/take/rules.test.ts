/*
 * Checks the scoring of one sound within recognised words, and the minimum score that lets the
 * learner go on.
 */
import type { ScoredWord } from '#/media/speech/types';

import { lastLetterScore, meanLetterScore, meanSoundScore } from './score';
import { opensWay } from './way-on';

/**
 * The leading "h" has no phones, and the word and its letters score 1, so a function that read
 * those instead of the phones would return wrong numbers.
 */
const word = (...sounds: [phone_ipa: string, score: number][]): ScoredWord => ({
  score: 1,
  letters: [
    { letter: 'h', score: 1, phones: [] },
    ...sounds.map(([phone_ipa, score]) => ({
      letter: 'x',
      score: 1,
      phones: [{ phone_ipa, score }],
    })),
  ],
  phones: sounds.map(([phone_ipa, score]) => ({ phone_ipa, score })),
});

// Sounds must match exactly, so a trailing space or a capital doesn't count. In the fourth row, 80
// and 65 average 72.5, which rounds to 73.
it.each<[said: ScoredWord[] | undefined, last: number, mean: number, anywhere: number | undefined]>(
  [
    [undefined, 0, 0, undefined],
    [[{ score: 1, letters: [] }], 0, 0, undefined],
    [[word(['θ ', 0.9], ['Θ', 0.9])], 0, 0, undefined],
    [[word(['θ', 0.8], ['i', 0.1], ['θ', 0.65])], 65, 73, 73],
    [[word(['i', 1]), word(['θ', 0.9])], 0, 0, 90],
    [[word(['θ', 0.74]), word(['θ', 0.75])], 74, 74, 75],
  ],
)('scores only the sound under study in %j', (said, last, mean, anywhere) => {
  expect(lastLetterScore(said, 'θ')).toBe(last);
  expect(meanLetterScore(said, 'θ')).toBe(mean);
  expect(meanSoundScore(said, 'θ')).toBe(anywhere);
});

// With two marks, take 5 still needs 30, the last mark.
it.each<[marks: number[], takes: number, from: number]>([
  [[75, 35, 0], 1, 75],
  [[75, 35, 0], 2, 35],
  [[75, 35, 0], 3, 0],
  [[75, 30], 1, 75],
  [[75, 30], 2, 30],
  [[75, 30], 5, 30],
])(
  'with the minimum scores %j, lets the learner go on after take %i with a score of %i or more',
  (marks, takes, from) => {
    expect(opensWay(from, takes, marks)).toBe(true);
    expect(opensWay(from - 1, takes, marks)).toBe(false);
  },
);
