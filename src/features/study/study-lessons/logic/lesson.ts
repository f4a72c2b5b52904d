import { SCREEN_TYPE } from '#/constants/study-step-codes';

import type { LessonData, StepData, StepRecord } from '../records';

export interface Lesson {
  record: LessonData;
  /** Those that this run plays; never none. */
  steps: StepRecord[];
}

const isObject = (value: unknown) => typeof value === 'object' && value !== null;

/**
 * What there is to play of a record: its steps up to the first that leads back to the outline. An
 * odd step is kept, for the learner to pass.
 */
export function readLesson(record?: LessonData): Lesson | undefined {
  if (!Array.isArray(record?.lesson_details)) return undefined;
  const all = record.lesson_details
    .filter(isObject)
    .map((step) => (isObject(step.data) ? step : { ...step, data: {} }));
  const last = all.findIndex(({ data }) => (data as StepData).is_back_to_outline === true);
  const steps = last < 0 ? all : all.slice(0, last + 1);
  return steps.length ? { record, steps } : undefined;
}

/** Steps that only guided practice has. */
const PRACTICE_STEPS: unknown[] = [
  'PRACTICE_INTRO',
  'MIX_LISTEN',
  'PRACTICE_REFLEX',
  'PRACTICE_SPEAKING_SENTENCE',
];

/** Not everybody who opens a lesson is told its type: then its steps tell that it needs another player. */
export const isGuidedPractice = ({ steps }: Lesson) =>
  steps.some(({ type }) => PRACTICE_STEPS.includes(type));

const OUTLINES: unknown[] = [SCREEN_TYPE.OUTLINE, SCREEN_TYPE.OUTLINE_PRACTICE_SPEAK];

/** How far the header's bar is filled. An outline at the start is nothing to be learned. */
export function percentAt(steps: StepRecord[], cursor: number) {
  const length = steps.length - (OUTLINES.includes(steps[0]?.type) ? 1 : 0);
  return length ? (cursor / length) * 100 : 0;
}
