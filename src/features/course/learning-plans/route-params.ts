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
          /** The plan with its latest progress. Passed after a finished lesson. */
          learningPlans?: LearningChoicePlan;
          /**
           * The screen that the learner is leaving: an unfinished lesson, or the result of a talk. Passed
           * instead of `learningPlans`.
           */
          prevScreen?: RouteName;
        }
      | undefined;
  }
}
