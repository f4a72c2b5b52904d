import type { ListenFinishResult } from '../records';

/**
 * Whether the server suggests that the learner should move to another stage. They see this suggestion before
 * anything else.
 */
export const isStageNews = ({ is_show_popup, is_stage_up, is_stage_down }: ListenFinishResult) =>
  !!is_show_popup && (!!is_stage_up || !!is_stage_down);

interface Finisher {
  isLearningEnergy: boolean;
  isLearningChoiceFlow: boolean;
  isRetentionFlow: boolean;
  isSignedIn: boolean;
}

/**
 * Where the learner goes after the result. `next` is where they have just chosen to go, such as another
 * stage, or the previous screen if they haven't chosen. `back` is always the previous screen.
 */
export type WayOn = 'back' | 'return flow' | 'next' | 'points';

/** Decides what follows the result of a listening lesson. */
export function wayFromResult(finisher: Finisher): WayOn {
  // For learners with plans, neither the return flow nor the points screen follows the result.
  if (finisher.isLearningEnergy || finisher.isLearningChoiceFlow) return 'back';
  if (finisher.isRetentionFlow) return 'return flow';
  return finisher.isSignedIn ? 'points' : 'next';
}
