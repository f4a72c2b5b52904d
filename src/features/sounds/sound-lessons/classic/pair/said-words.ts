import { PASS_SCORE } from '#/components/score/score-band';
import type { ScoredWord } from '#/media/speech/types';

import { LOW_SCORE } from '../../take/reaction';

/** What has come of one word of a pair so far. */
export interface SaidWord {
  /** Of its card. */
  place: number;
  /** The latest score, which is the one that is saved. */
  score: number;
  best: number;
  /** A take in which nothing was recognised leaves these two as they were. */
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

/** The words in the order in which they were first scored: so they are saved. */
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

/** Both words have been said at least once so that the sound was there. */
export const canLeavePair = (words: readonly SaidWord[]) =>
  words.length === 2 && words.every(({ best }) => best >= LOW_SCORE);
