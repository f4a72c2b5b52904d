import { SCREEN_NAME, type RouteName } from '#/constants/route-names';

export interface Finisher {
  /** A new learner, for whom a reward waits. */
  hasReward: boolean;
  /** Learns by energy or by choice: those have screens of their own at home. */
  hasOwnPlan: boolean;
  isSignedIn: boolean;
  isRetentionFlow: boolean;
}

export type HandOver = 'reward' | 'points' | 'return flow' | 'home';

/** What follows a word or phrase lesson: the first that fits. */
export function handOverOf(finisher: Finisher): HandOver {
  if (finisher.hasReward) return 'reward';
  if (finisher.hasOwnPlan) return 'home';
  if (finisher.isRetentionFlow) return 'return flow';
  return finisher.isSignedIn ? 'points' : 'home';
}

/** The screens that ask for notifications take turns: none asks again before all have asked. */
export const isTurnToAsk = (hasAsked: Partial<Record<RouteName, boolean>>) =>
  hasAsked[SCREEN_NAME.FINISH_LEARNING_SCREEN] !== true || !Object.values(hasAsked).includes(false);
