import { useRef, type ReactNode } from 'react';

import { countUp, resetCount, type Counter } from '#/components/steps/counters';

import type { ListenStepType } from './records';

/** The props that a lesson gives to each of its steps. */
export interface ListenStepProps<Data = object> {
  /** The content of the step. Any field that `isPlayable` doesn't check may be missing. */
  data: Data;
  type_learn: ListenStepType;
  /** From 0 to 100. */
  onScore: (score: number) => void;
  /** Called when the step has ended. Its result has been saved by then. */
  onNext: () => void;
  /** Whether this is the last step of the lesson. It stays on screen until the lesson's result covers it. */
  isLast: boolean;
  /** How many steps in a row were right at the first try. Absent if the step doesn't count. */
  totalCorrect?: Counter;
  /** Whether the result of the lesson is loading. */
  isLoadingResultFinish: boolean;
}

/** The component of a step. It declares the type of its content: `(step: ListenStepProps<Question>) */
export type ListenStepPlayer = (step: ListenStepProps<never>) => ReactNode;

/** The result of a step. It is saved and counted only once, however often the learner presses. */
export function useStepResult(step: ListenStepProps<unknown>) {
  const isSaved = useRef(false);
  const isCounted = useRef(false);

  return {
    /** From 0 to 100. */
    save(score: number) {
      if (isSaved.current) return;
      isSaved.current = true;
      step.onScore(score);
    },

    /** Must be called just before the step ends. */
    count(isRightAtFirst: boolean) {
      if (isCounted.current) return;
      isCounted.current = true;
      if (isRightAtFirst) countUp(step.totalCorrect);
      else resetCount(step.totalCorrect);
    },
  };
}
