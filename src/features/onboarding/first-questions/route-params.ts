import type { RouteName, SCREEN_NAME } from '#/constants/route-names';
import type { KnowledgeItem } from '#/features/account/way-in/levels';

import type { LearningPathResult, SituationIntroCard } from './records';

/**
 * The parameters of the screen that welcomes the learner to their first lesson. `toScreen` then replaces it.
 */
export interface TransitionToLesson {
  /** Set this to any text to show the screen's own message. The text itself is never shown. */
  message?: string;
  /** If false, the learner presses a button to continue, instead of waiting until a bar has filled. */
  showProgress?: boolean;
  toScreen?: RouteName;
  paramsToScreen?: object;
}

/** All parameters are optional, because a campaign can open these screens without any. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN]: { data?: LearningPathResult } | undefined;
    [SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN_FLOW_B]:
      { data?: { data?: SituationIntroCard }[] } | undefined;
    /** `type` is the code of the chosen job. */
    [SCREEN_NAME.MOTIVATION_SCREEN]: { type?: string } | undefined;
    [SCREEN_NAME.TRANSITION_ABTESTING_SCREEN]: TransitionToLesson | undefined;
    [SCREEN_NAME.KNOWLEDGE_ASSESSMENT_SCREEN]:
      { knowledge_next_stage?: KnowledgeItem[] } | undefined;
  }
}
