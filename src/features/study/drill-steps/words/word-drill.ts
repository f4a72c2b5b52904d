import type { StepRecord } from '#/features/study/study-lessons/records';

/** What the drills on a word have in common. Any field may be missing. */
export interface WordDrill {
  /** What to do. */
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
