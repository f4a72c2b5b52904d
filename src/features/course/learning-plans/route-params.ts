import type { RouteName, SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

import type { ChoiceAnswer, LearningChoicePlan } from './records';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.COOK_LOADING_SCREEN]: { answer: ChoiceAnswer[] };
    [SCREEN_NAME.PLAN_PROPOSAL_SCREEN]: { data?: LearningChoicePlan } | undefined;
    [SCREEN_NAME.PLAN_FEEDBACK_SCREEN]:
      | {
          learningChoiceId?: Id | null;
          /** After a lesson: the plan as it stands now. */
          learningPlans?: LearningChoicePlan;
          /** Without it: the screen of the lesson that the learner is leaving. */
          prevScreen?: RouteName;
        }
      | undefined;
  }
}
