export interface Finisher {
  /** Whether the learner is new, and gets a reward next. */
  hasReward: boolean;
  /**
   * Whether the learner learns by plans, either by energy or by choice. Plans have their own screens at
   * home.
   */
  hasOwnPlan: boolean;
  isSignedIn: boolean;
  isRetentionFlow: boolean;
}

export type HandOver = 'reward' | 'points' | 'return flow' | 'home';

/**
 * Decides what follows a lesson of words or phrases. Plans come before the return flow on purpose. After
 * lessons of structures, it is the other way round.
 */
export function handOverOf(finisher: Finisher): HandOver {
  if (finisher.hasReward) return 'reward';
  if (finisher.hasOwnPlan) return 'home';
  if (finisher.isRetentionFlow) return 'return flow';
  return finisher.isSignedIn ? 'points' : 'home';
}
