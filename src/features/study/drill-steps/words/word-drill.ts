import type { StepRecord } from '#/features/study/study-lessons/records';

/** The fields that all drills on a single word share. Any of them may be missing. */
interface WordDrill {
  /** The instruction above the exercise. */
  description?: string;
  word?: string;
  audio?: string;
  sentence_vi?: string;
}

export interface WordOption {
  answer_en?: string;
  answer_vi?: string;
}

export interface DrillProps<Fields> {
  data: StepRecord<WordDrill & Fields>;
  onNext?: () => void;
}
