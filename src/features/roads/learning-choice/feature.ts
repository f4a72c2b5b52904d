import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/**
 * The learner answers four questions, as if they chose the ingredients of a dish, and gets a short plan of
 * lessons.
 */
export const learningChoice: Feature = {
  screens: {
    [SCREEN_NAME.CREATE_OWN_LESSON_SCREEN]: () => import('./ingredients/CreateOwnLessonScreen'),
    [SCREEN_NAME.COOK_LOADING_SCREEN]: () => import('./ingredients/CookLoadingScreen'),
    [SCREEN_NAME.PLAN_PROPOSAL_SCREEN]: () => import('./plan/PlanProposalScreen'),
    [SCREEN_NAME.PLAN_FEEDBACK_SCREEN]: () => import('./plan/FeedbackScreen'),
  },
};
