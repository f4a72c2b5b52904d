import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** Plans of lessons that fit the energy that the learner has today. */
export const learningEnergy: Feature = {
  screens: {
    [SCREEN_NAME.STUDY_PLAN_SCREEN]: () => import('./choice/StudyPlanScreen'),
    [SCREEN_NAME.FINISH_PLAN_SCREEN]: () => import('./progress/FinishPlanScreen'),
  },
};
