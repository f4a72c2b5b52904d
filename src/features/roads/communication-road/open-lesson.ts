import { SCREEN_NAME } from '#/constants/route-names';
import { openGuidedPractice } from '#/features/course/learn-feed/guided-practice';
import type { SuggestLesson } from '#/features/course/learn-feed/topics';
import { navigate } from '#/services/navigation';

/** Opens the lesson as an ordinary one, whatever its type. */
export const openPlainLesson = ({ lesson_id, has_outline }: SuggestLesson) =>
  navigate(has_outline ? SCREEN_NAME.OUTLINE_SCREEN : SCREEN_NAME.STUDY_SCREEN, { lesson_id });

/** Opens the lesson that the server would have the learner take next. */
export function openSuggestedLesson(lesson: SuggestLesson) {
  if (lesson.lesson_type === 'GPT_PRODUCE') {
    navigate(SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED, { item: lesson, isFromLearnfeed: true });
  } else if (lesson.lesson_type === 'DELIBERATE_PRACTICE') {
    openGuidedPractice(lesson);
  } else {
    openPlainLesson(lesson);
  }
}
