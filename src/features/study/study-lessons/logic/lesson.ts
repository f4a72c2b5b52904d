import { SCREEN_TYPE } from '#/constants/study-step-codes';

import type { LessonData, StepData, StepRecord } from '../records';

export interface Lesson {
  record: LessonData;
  /** The steps that this run plays. There is at least one. */
  steps: StepRecord[];
}

const isObject = (value: unknown) => typeof value === 'object' && value !== null;

/**
 * Picks the steps to play from a lesson's record: all up to the first one that leads back to the outline. A
 * step with malformed content is played with empty content, so that the learner can pass it. Returns
 * undefined if there is nothing to play.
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

/**
 * Whether the lesson needs the player for guided practice. Only its steps can tell, because not every screen
 * that opens a lesson knows its type.
 */
export const isGuidedPractice = ({ steps }: Lesson) =>
  steps.some(({ type }) => PRACTICE_STEPS.includes(type));

const OUTLINES: unknown[] = [SCREEN_TYPE.OUTLINE, SCREEN_TYPE.OUTLINE_PRACTICE_SPEAK];

/**
 * How far the progress bar in the header is filled, in percent. An outline at the start doesn't count as a
 * step.
 */
export function percentAt(steps: StepRecord[], cursor: number) {
  const length = steps.length - (OUTLINES.includes(steps[0]?.type) ? 1 : 0);
  return length ? (cursor / length) * 100 : 0;
}
