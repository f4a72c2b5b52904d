import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

import type { MissionLesson } from '../records';

/** Opens what a mission asks for. A kind that the app doesn't know opens nothing. */
export function openMission(lesson: MissionLesson = {}) {
  const { type, lesson_id, has_outline } = lesson;
  switch (type) {
    case 'LEARN':
    case 'PRODUCE':
      navigate(has_outline ? SCREEN_NAME.OUTLINE_SCREEN : SCREEN_NAME.STUDY_SCREEN, { lesson_id });
      return true;
    case 'GPT_PRODUCE':
      navigate(SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED, {
        item: lesson,
        isCallRequestLessonDetail: true,
        isFromLearnfeed: true,
      });
      return true;
    default:
      return false;
  }
}
