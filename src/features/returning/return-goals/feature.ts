import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** The learner sets how many days a week they want to learn, and says how they feel. */
export const returnGoals: Feature = {
  screens: {
    [SCREEN_NAME.SET_GOAL_SCREEN]: () => import('./goal/SetGoalIntroScreen'),
    [SCREEN_NAME.GOAL_REPEAT_SCREEN]: () => import('./goal/GoalRepeatScreen'),
    [SCREEN_NAME.RENTENTION_NOTIFICATION_SCREEN]: () => import('./reminder/NotificationScreen'),
    [SCREEN_NAME.RETENTION_EMOTION_SCREEN]: () => import('./emotion/EmotionChosenScreen'),
  },
};
