import { SCREEN_NAME } from '#/constants/route-names';
import { openGuidedPractice } from '#/features/course/learn-feed/guided-practice';
import { push, replace } from '#/services/navigation';

import type { PlanLesson } from './records';

interface Manner {
  /** The plan that the lesson leads back to. */
  from?: 'fromLearningChoice' | 'fromLearningPlan';
  /** A study lesson takes the place of the screen in front. */
  isReplacing?: boolean;
  /** Guided practice leaves nothing but the tabs beneath it. */
  isPracticeAlone?: boolean;
}

/**
 * Opens a lesson of a plan in the player of its type. It never returns to a screen that the lesson
 * before has left beneath, so whoever calls it leaves once.
 */
export function openPlanLesson(lesson: PlanLesson, { from, isReplacing, isPracticeAlone }: Manner) {
  const { lesson_id, type, has_outline } = lesson;
  const plan = from ? { [from]: true } : {};
  if (type === 'GPT_PRODUCE') {
    const item = lesson;
    const params = { item, isFromLearnfeed: true, lessonId: lesson_id, ...plan };
    return push(SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED, params);
  }
  if (type === 'DELIBERATE_PRACTICE') {
    if (isPracticeAlone) return openGuidedPractice(lesson, plan);
    return push(SCREEN_NAME.PRACTICE_STACK, { data: lesson, isFromLearnfeed: true, ...plan });
  }
  const open = isReplacing ? replace : push;
  return open(has_outline ? SCREEN_NAME.OUTLINE_SCREEN : SCREEN_NAME.STUDY_SCREEN, {
    lesson_id,
    ...plan,
  });
}
