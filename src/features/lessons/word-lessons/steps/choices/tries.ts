import { useRef, useState } from 'react';

import { countUp, resetCount } from '#/components/steps/counters';

import type { LearnStepProps } from '../../exercise';
import type { Card } from './cards';

/**
 * The number of wrong answers after which the exercise is decided. Of four cards, only the right one is left
 * by then.
 */
export const TRIES = 3;

/** Whether the learner can bring the choice to an end, with the right card or with enough wrong ones. */
export const canBeDecided = (cards: readonly Card[], limit = TRIES) =>
  cards.length >= limit || cards.some(({ isCorrect }) => isCorrect);

interface Rules extends Pick<LearnStepProps, 'numberCorrect' | 'totalCorrect'> {
  /** The number of wrong answers after which the exercise is decided. */
  limit?: number;
  /** Whether answers still count after the exercise is decided. */
  staysOpen?: boolean;
}

interface Standing {
  wrongCount: number;
  /** True once an answer was right, or the tries are used up. */
  isDecided: boolean;
}

export type Tries = ReturnType<typeof useTries>;

/** Counts the answers to one exercise, and updates the lesson's counters. */
export function useTries({ limit = TRIES, staysOpen = false, numberCorrect, totalCorrect }: Rules) {
  const [standing, setStanding] = useState<Standing>({ wrongCount: 0, isDecided: false });
  // The same as `standing`, but up to date even if a second answer comes before the next render.
  const latest = useRef(standing);

  return {
    ...standing,
    limit,
    /**
     * Counts an answer, and returns the state of the tries after it. Returns undefined if the exercise was
     * already decided and `staysOpen` isn't set.
     */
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
