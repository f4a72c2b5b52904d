import type { SCREEN_NAME } from '#/constants/route-names';

import type { GoalOption, RetentionEmotion } from './records';

/** Each screen of the return flow passes these on to the next one. */
export interface ReturnFlowParams {
  /** The finished lesson's own next step. Without one, the flow ends at home. */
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
