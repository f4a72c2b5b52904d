import { SCREEN_NAME } from '#/constants/route-names';
import { openGuidedPractice } from '#/features/course/learn-feed/guided-practice';
import { LEARN_TYPE_OUTLINE } from '#/features/study/study-lessons/records';
import { navigate, replace } from '#/services/navigation';
import type { Id } from '#/utils/id';

import type { LessonLearnSummary } from '../records';

/** The suggested lesson, or else the topic's situation. */
export function openNextLesson(summary: LessonLearnSummary) {
  const { suggest_lesson: next, situation_lesson: situation } = summary;
  const lesson_id = next?.lesson_id ?? situation?.lesson_id;

  if (next?.has_outline) {
    replace(SCREEN_NAME.OUTLINE_SCREEN, { lesson_id });
  } else if (!next?.lesson_id && situation?.type === 'GPT_PRODUCE') {
    navigate(SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED, {
      item: situation,
      isFromLearnfeed: true,
      isResetStack: true,
      lessonId: lesson_id,
    });
  } else if (next?.lesson_id && next.type === 'DELIBERATE_PRACTICE') {
    openGuidedPractice(next);
  } else {
    replace(SCREEN_NAME.STUDY_SCREEN, { lesson_id });
  }
}

export const openExtendedPart = (summary: LessonLearnSummary, finished?: Id) =>
  replace(SCREEN_NAME.OUTLINE_SCREEN, {
    lesson_id: finished ?? summary.situation_lesson?.lesson_id,
    init_tab_bar: LEARN_TYPE_OUTLINE.EXTEND,
  });
