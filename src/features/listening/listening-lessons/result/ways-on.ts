import type { ListenFinishResult } from '../records';

/** The learner is told of a new stage before anything else. */
export const isStageNews = ({ is_show_popup, is_stage_up, is_stage_down }: ListenFinishResult) =>
  !!is_show_popup && (!!is_stage_up || !!is_stage_down);

interface Finisher {
  isLearningEnergy: boolean;
  isLearningChoiceFlow: boolean;
  isRetentionFlow: boolean;
  isSignedIn: boolean;
}

/** What "next" is depends on the learner's choice; "back" leaves that choice aside. */
export type WayOn = 'back' | 'return flow' | 'next' | 'points';

/** What follows a listening lesson's result: the first that fits. */
export function wayFromResult(finisher: Finisher): WayOn {
  // What comes next is decided at home.
  if (finisher.isLearningEnergy || finisher.isLearningChoiceFlow) return 'back';
  if (finisher.isRetentionFlow) return 'return flow';
  return finisher.isSignedIn ? 'points' : 'next';
}
