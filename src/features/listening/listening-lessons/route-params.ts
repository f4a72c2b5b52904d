import type { SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { Id } from '#/utils/id';

import type { ListenFinishResult } from './records';

/**
 * The lesson to open. A mission's lesson is requested by `level_mission_user_id`, any other by `lessonId`.
 */
export interface ListeningParams extends OfPlan {
  lessonId?: Id;
  course_stage_id?: Id;
  level_mission_user_id?: Id;
  isFromHome?: boolean;
}

export interface ListeningFinishParams {
  data?: ListenFinishResult;
  stageId?: Id;
  isFromHome?: boolean;
  turnPlay?: number;
  lessonId?: Id;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.LISTENING_SCREEN]: ListeningParams;
    [SCREEN_NAME.FINISH_LISTEN_SCREEN]: ListeningFinishParams;
    /** The stage whose lessons are listed. Without it, the server chooses the stage. */
    [SCREEN_NAME.LIST_LISTEN_SCREEN]: { stageId?: Id } | undefined;
  }
}
