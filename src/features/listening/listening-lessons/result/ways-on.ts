import type { ListenFinishResult } from '../records';

/** Whether there is news about another stage. The learner sees it before anything else. */
export const isStageNews = ({ is_show_popup, is_stage_up, is_stage_down }: ListenFinishResult) =>
  !!is_show_popup && (!!is_stage_up || !!is_stage_down);

interface Finisher {
  isLearningEnergy: boolean;
  isLearningChoiceFlow: boolean;
  isRetentionFlow: boolean;
  isSignedIn: boolean;
}

/** `next` leads where the learner has chosen to go. `back` ignores that choice. */
export type WayOn = 'back' | 'return flow' | 'next' | 'points';

/** Decides what follows the result of a listening lesson. */
export function wayFromResult(finisher: Finisher): WayOn {
  // For learners with plans, the home screen decides what comes next.
  if (finisher.isLearningEnergy || finisher.isLearningChoiceFlow) return 'back';
  if (finisher.isRetentionFlow) return 'return flow';
  return finisher.isSignedIn ? 'points' : 'next';
}
