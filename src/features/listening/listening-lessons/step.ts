import { useRef, type ReactNode } from 'react';

import { countUp, resetCount, type Counter } from '#/components/steps/counters';

import type { ListenStepType } from './records';

/** The props that a lesson gives to each of its steps. */
export interface ListenStepProps<Data = object> {
  /** The content of the step. Only the fields that `playableSteps` checks are sure to be there. */
  data: Data;
  type_learn: ListenStepType;
  /** Saves the step's score, from 0 to 100. */
  onScore: (score: number) => void;
  /** Called when the step has ended, after `onScore`. */
  onNext: () => void;
  /** Whether this is the last step of the lesson. It stays on screen until the lesson's result covers it. */
  isLast: boolean;
  /** How many steps in a row were right at the first try. Absent in steps that don't affect this streak. */
  totalCorrect?: Counter;
  /** Whether the result of the lesson is loading. */
  isLoadingResultFinish: boolean;
}

/** The component of a step. `never` lets each component expect its own type of content. */
export type ListenStepPlayer = (step: ListenStepProps<never>) => ReactNode;

/**
 * Returns functions that report a step's result. Each works only once, however often the learner presses.
 */
export function useStepResult(step: ListenStepProps<unknown>) {
  const isSaved = useRef(false);
  const isCounted = useRef(false);

  return {
    /** Saves the step's score, from 0 to 100. */
    save(score: number) {
      if (isSaved.current) return;
      isSaved.current = true;
      step.onScore(score);
    },

    /**
     * Updates the streak of steps that were right at the first try. Call this before `onNext`, which reads
     * it.
     */
    count(isRightAtFirst: boolean) {
      if (isCounted.current) return;
      isCounted.current = true;
      if (isRightAtFirst) countUp(step.totalCorrect);
      else resetCount(step.totalCorrect);
    },
  };
}
