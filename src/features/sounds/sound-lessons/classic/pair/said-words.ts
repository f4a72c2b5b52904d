import { PASS_SCORE } from '#/components/score/score-band';
import type { ScoredWord } from '#/media/speech/types';

import { LOW_SCORE } from '../../take/reaction';

/** The results of one word of a pair so far. */
export interface SaidWord {
  /** The place of the word's card: 0 for the upper one, 1 for the lower one. */
  place: number;
  /** The latest score, which is the one that is saved. */
  score: number;
  best: number;
  /**
   * The score shown on the card. A take in which nothing was recognised changes neither this score nor
   * `letters`.
   */
  shownScore: number;
  letters?: readonly ScoredWord[];
  hasPassedAtFirst: boolean;
}

interface Take {
  place: number;
  score: number;
  letters?: readonly ScoredWord[];
  isFirst: boolean;
}

/**
 * Adds the result of a take. The words are in the order in which they were first scored, and are saved in
 * that order.
 */
export function withTake(words: readonly SaidWord[], { place, score, letters, isFirst }: Take) {
  const before = words.find((word) => word.place === place);
  const isHeard = !!letters?.length;
  const word: SaidWord = {
    place,
    score,
    best: Math.max(score, before?.best ?? 0),
    shownScore: isHeard ? score : (before?.shownScore ?? 0),
    letters: isHeard ? letters : before?.letters,
    hasPassedAtFirst: before?.hasPassedAtFirst || (isFirst && score >= PASS_SCORE),
  };
  return before ? words.map((each) => (each === before ? word : each)) : [...words, word];
}

/** Whether the learner may go on: both words have scored at least `LOW_SCORE` once. */
export const canLeavePair = (words: readonly SaidWord[]) =>
  words.length === 2 && words.every(({ best }) => best >= LOW_SCORE);
