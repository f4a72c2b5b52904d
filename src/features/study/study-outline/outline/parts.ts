import { LEARN_TYPE_OUTLINE, type LearnTypeOutline } from '#/features/study/study-lessons/records';
import { plainText } from '#/utils/texts';

import type { LessonOutline, OutlinePart, OutlineTask } from '../records';

const ONLY_BASIC: OutlinePart[] = [{ learn_type: LEARN_TYPE_OUTLINE.BASIC }];

/**
 * The lesson's parts, one for each tab. If the server lists none, the learner can still begin the basic
 * part.
 */
export const partsOf = ({ lesson_details }: LessonOutline) =>
  lesson_details?.length ? lesson_details : ONLY_BASIC;

/** The index of the wanted part, or 0 if the lesson doesn't have it. */
export function firstTab(
  outline: LessonOutline,
  wanted: LearnTypeOutline = LEARN_TYPE_OUTLINE.BASIC,
) {
  const index = partsOf(outline).findIndex(({ learn_type }) => learn_type === wanted);
  return Math.max(index, 0);
}

/** The tasks of a part. Empty if the app doesn't know the part's type. */
export const tasksOf = ({ learn_type, data }: OutlinePart) =>
  (learn_type && learn_type in LEARN_TYPE_OUTLINE && data?.tasks) || [];

/**
 * Updates the outline after a sentence has been added to a lesson set, or removed from the last set that
 * contained it.
 */
export function afterSaving(
  outline: LessonOutline,
  sentence: string | undefined,
  is_saved: boolean,
): LessonOutline {
  const mark = (task: OutlineTask): OutlineTask => ({
    ...task,
    task_details: task.task_details?.map((detail) =>
      plainText(detail.sentence_en) === plainText(sentence) && detail.is_saved !== undefined
        ? { ...detail, is_saved }
        : detail,
    ),
  });
  return {
    ...outline,
    lesson_details: outline.lesson_details?.map((part) => ({
      ...part,
      data: { ...part.data, tasks: part.data?.tasks?.map(mark) },
    })),
  };
}
