import { LEARN_TYPE_OUTLINE, type LearnTypeOutline } from '#/features/study/study-lessons/records';

import type { LessonOutline, OutlinePart, OutlineTask } from '../records';

const ONLY_BASIC: OutlinePart[] = [{ learn_type: LEARN_TYPE_OUTLINE.BASIC }];

/** One for each tab. A lesson can be begun even when its outline tells nothing. */
export const partsOf = ({ lesson_details }: LessonOutline) =>
  lesson_details?.length ? lesson_details : ONLY_BASIC;

/** The place of the wanted part, or else of the first. */
export function firstTab(
  outline: LessonOutline,
  wanted: LearnTypeOutline = LEARN_TYPE_OUTLINE.BASIC,
) {
  const index = partsOf(outline).findIndex(({ learn_type }) => learn_type === wanted);
  return Math.max(index, 0);
}

/** A part of a kind that this app doesn't know lists nothing. */
export const tasksOf = ({ learn_type, data }: OutlinePart) =>
  (learn_type && learn_type in LEARN_TYPE_OUTLINE && data?.tasks) || [];

/** The outline after a sentence has got into the learner's sets, or out of the last of them. */
export function afterSaving(
  outline: LessonOutline,
  sentence: string | undefined,
  is_saved: boolean,
): LessonOutline {
  const mark = (task: OutlineTask): OutlineTask => ({
    ...task,
    task_details: task.task_details?.map((detail) =>
      detail.sentence_en === sentence && detail.is_saved !== undefined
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
