import type { SCREEN_NAME } from '#/constants/route-names';

import type { GoalOption, RetentionEmotion } from './records';

/** The parameters that most screens of the return flow pass on to the next one. */
export interface ReturnFlowParams {
  /**
   * Runs at the end of the flow, to continue after the finished lesson. If it is missing, the flow leads
   * home.
   */
  onNext?: () => void;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.OPEN_MOUTH_SCREEN]: ReturnFlowParams | undefined;
    [SCREEN_NAME.STUDY_TIME_COUNTER_SCREEN]: ReturnFlowParams | undefined;
    [SCREEN_NAME.SET_GOAL_SCREEN]: ReturnFlowParams | undefined;
    [SCREEN_NAME.GOAL_REPEAT_SCREEN]: ReturnFlowParams & { goal: GoalOption };
    [SCREEN_NAME.RETENTION_EMOTION_SCREEN]: RetentionEmotion;
    [SCREEN_NAME.RENTENTION_NOTIFICATION_SCREEN]: ReturnFlowParams | undefined;
    [SCREEN_NAME.WAVE_SCREEN]: ReturnFlowParams | undefined;
    [SCREEN_NAME.DAILY_REPORT_SCREEN]: ReturnFlowParams | undefined;
  }
}
