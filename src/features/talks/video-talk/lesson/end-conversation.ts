import { SCREEN_NAME } from '#/constants/route-names';
import { planOf } from '#/features/course/learning-plans/of-plan';
import { show } from '#/features/study/study-lessons/leaving';
import type { ProduceVideoScreenParams } from '#/features/study/study-lessons/route-params';
import { replace } from '#/services/navigation';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

/** Ends a talk in a lesson, and opens its summary. In a mission, the lesson continues without a summary. */
export function endConversation(lesson: ProduceVideoScreenParams, conversation_id?: Id) {
  const { lesson_id, lesson_detail_id, level_mission_user_id, toNextModule } = lesson;
  const { isOnboardFlow } = lesson;
  const talk = { lesson_id, lesson_detail_id, conversation_id, level_mission_user_id };
  const summary = { ...talk, ...planOf(lesson) };

  if (isOnboardFlow) {
    lesson.saveData();
    // The lesson stays open below the summary, because its other steps follow.
    replace(SCREEN_NAME.PRODUCE_VIDEO_SUMMARY_SCREEN, {
      ...summary,
      isOnboardFlow,
      handleNext: toNextModule,
    });
    return;
  }
  toNextModule(() => {
    const { is_first_situation } = store.getState().level;
    if (is_first_situation && lesson.isFromLearnFeed) show(SCREEN_NAME.FINISH_POINT_SCREEN, talk);
    else show(SCREEN_NAME.PRODUCE_VIDEO_SUMMARY_SCREEN, summary);
  });
}
