export interface Finisher {
  /** Whether the reward for the learner's first lesson comes next: a road of their own. */
  hasReward: boolean;
  /** Whether the server makes plans for the learner, by their energy or by their wishes. */
  hasOwnPlan: boolean;
  isSignedIn: boolean;
  isRetentionFlow: boolean;
}

export type HandOver = 'reward' | 'points' | 'return flow' | 'home';

/**
 * Decides what follows a lesson of words or phrases. Learners with plans go straight home, without the
 * return flow, which sums up their day. After a lesson of structures, they do get the return flow. The
 * difference is intended.
 */
export function handOverOf(finisher: Finisher): HandOver {
  if (finisher.hasReward) return 'reward';
  if (finisher.hasOwnPlan) return 'home';
  if (finisher.isRetentionFlow) return 'return flow';
  return finisher.isSignedIn ? 'points' : 'home';
}
