import { useRef, useState } from 'react';

import { countUp, resetCount } from '#/components/steps/counters';

import type { LearnStepProps } from '../../exercise';
import type { Card } from './cards';

/** Among four cards, so many wrong answers leave only the right one. */
export const TRIES = 3;

/** Whether choosing comes to an end: by a right card, or by enough wrong ones. */
export const canBeDecided = (cards: readonly Card[], limit = TRIES) =>
  cards.length >= limit || cards.some(({ isCorrect }) => isCorrect);

interface Rules extends Pick<LearnStepProps, 'numberCorrect' | 'totalCorrect'> {
  /** The wrong answer that ends the exercise. */
  limit?: number;
  /** Answers go on counting after the exercise is decided. */
  staysOpen?: boolean;
}

interface Standing {
  wrongCount: number;
  /** An answer was right, or the tries are used up. */
  isDecided: boolean;
}

export type Tries = ReturnType<typeof useTries>;

/** The answers to one exercise, and what they do to the lesson's counters. */
export function useTries({ limit = TRIES, staysOpen = false, numberCorrect, totalCorrect }: Rules) {
  const [standing, setStanding] = useState<Standing>({ wrongCount: 0, isDecided: false });
  // Two answers can come before the first one is drawn.
  const latest = useRef(standing);

  return {
    ...standing,
    limit,
    /** How things stand after this answer; nothing when it came too late to count. */
    count(isRight: boolean): Standing | undefined {
      const before = latest.current;
      if (before.isDecided && !staysOpen) return undefined;

      if (!isRight) resetCount(totalCorrect);
      else if (before.wrongCount === 0 && !before.isDecided) countUp(numberCorrect, totalCorrect);

      const wrongCount = before.wrongCount + (isRight ? 0 : 1);
      const after = { wrongCount, isDecided: before.isDecided || isRight || wrongCount >= limit };
      latest.current = after;
      setStanding(after);
      return after;
    },
  };
}
