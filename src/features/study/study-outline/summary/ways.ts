import { SCREEN_NAME } from '#/constants/route-names';
import { mayLearn } from '#/features/course/learn-feed/access';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { LEARN_TYPE_OUTLINE } from '#/features/study/study-lessons/records';
import { navigate, replace } from '#/services/navigation';
import type { Id } from '#/utils/id';

import type { LessonLearnSummary } from '../records';

/**
 * Opens the suggested lesson, or the topic's situation if there is none. Unlike `openLesson`, it opens the
 * lesson's outline, if there is one, whatever the lesson's type. Returns false if a guest has to sign up
 * first.
 */
export function openNextLesson(summary: LessonLearnSummary) {
  const { suggest_lesson: next, situation_lesson: situation } = summary;
  const lesson = (next?.lesson_id ? next : situation) ?? {};
  const { lesson_id } = lesson;
  if (!mayLearn(lesson)) return false;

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
    openLesson(next, { isPracticeAlone: true });
  } else {
    replace(SCREEN_NAME.STUDY_SCREEN, { lesson_id });
  }
  return true;
}

export const openExtendedPart = (summary: LessonLearnSummary, finished?: Id) =>
  replace(SCREEN_NAME.OUTLINE_SCREEN, {
    lesson_id: finished ?? summary.situation_lesson?.lesson_id,
    init_tab_bar: LEARN_TYPE_OUTLINE.EXTEND,
  });
