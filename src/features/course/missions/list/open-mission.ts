import { SCREEN_NAME } from '#/constants/route-names';
import { mayLearn } from '#/features/course/learn-feed/access';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { navigate } from '#/services/navigation';

import type { MissionLesson } from '../records';

/**
 * Opens the lesson of a mission. Returns false if it can't be opened, for example because the app doesn't
 * know its type.
 */
export function openMission(lesson: MissionLesson = {}) {
  switch (lesson.type) {
    case 'LEARN':
    case 'PRODUCE':
      return openLesson(lesson);
    case 'GPT_PRODUCE':
      if (!mayLearn(lesson)) return false;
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
