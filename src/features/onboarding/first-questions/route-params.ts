import type { RouteName, SCREEN_NAME } from '#/constants/route-names';
import type { KnowledgeItem } from '#/features/account/way-in/levels';

import type { LearningPathResult, SituationIntroCard } from './records';

/** Replaces itself by `toScreen`. */
export interface TransitionToLesson {
  /** Only whether there is one counts: the screen has its own words. */
  message?: string;
  /** False: a button in place of the bar that fills by itself. */
  showProgress?: boolean;
  toScreen?: RouteName;
  paramsToScreen?: object;
}

/** A campaign can open any of these without parameters. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN]: { data?: LearningPathResult } | undefined;
    [SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN_FLOW_B]:
      { data?: { data?: SituationIntroCard }[] } | undefined;
    /** The chosen job's code. */
    [SCREEN_NAME.MOTIVATION_SCREEN]: { type?: string } | undefined;
    [SCREEN_NAME.TRANSITION_ABTESTING_SCREEN]: TransitionToLesson | undefined;
    [SCREEN_NAME.KNOWLEDGE_ASSESSMENT_SCREEN]:
      { knowledge_next_stage?: KnowledgeItem[] } | undefined;
  }
}
