import { useRef, type ReactNode } from 'react';

import { countUp, resetCount, type Counter } from '#/components/steps/counters';

import type { ListenStepType } from './records';

/** What a lesson gives to each of its steps. */
export interface ListenStepProps<Data = object> {
  /** May lack any field that `isPlayable` doesn't ask for. */
  data: Data;
  type_learn: ListenStepType;
  /** From 0 to 100. */
  onScore: (score: number) => void;
  /** The step has ended. It has saved its result by then. */
  onNext: () => void;
  /** The lesson ends with this step: its result comes over the step as that stands. */
  isLast: boolean;
  /** The run of steps that were right at the first try. Absent where a step doesn't count. */
  totalCorrect?: Counter;
  /** The lesson's result is on its way. */
  isLoadingResultFinish: boolean;
}

/** A component. It names the content of its type: `(step: ListenStepProps<Question>) => <… />`. */
export type ListenStepPlayer = (step: ListenStepProps<never>) => ReactNode;

/** What a step earns: saved once and counted once, whatever is pressed how often. */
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

    /** Just before the step ends. */
    count(isRightAtFirst: boolean) {
      if (isCounted.current) return;
      isCounted.current = true;
      if (isRightAtFirst) countUp(step.totalCorrect);
      else resetCount(step.totalCorrect);
    },
  };
}
