export interface Finisher {
  /** A new learner, for whom a reward waits. */
  hasReward: boolean;
  /** Learns by energy or by choice: those have screens of their own at home. */
  hasOwnPlan: boolean;
  isSignedIn: boolean;
  isRetentionFlow: boolean;
}

export type HandOver = 'reward' | 'points' | 'return flow' | 'home';

/**
 * What follows a word or phrase lesson: the first that fits. That a plan comes before the return flow is meant;
 * after structures it is the other way round.
 */
export function handOverOf(finisher: Finisher): HandOver {
  if (finisher.hasReward) return 'reward';
  if (finisher.hasOwnPlan) return 'home';
  if (finisher.isRetentionFlow) return 'return flow';
  return finisher.isSignedIn ? 'points' : 'home';
}
