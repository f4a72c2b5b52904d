import type { ListenFinishResult } from '#/features/listening/lesson';

/** The learner is told of a new stage before anything else. */
export const isStageNews = ({ is_show_popup, is_stage_up, is_stage_down }: ListenFinishResult) =>
  !!is_show_popup && (!!is_stage_up || !!is_stage_down);

export interface Finisher {
  /** Learns by energy or by choice: what comes next is decided at home. */
  hasOwnPlan: boolean;
  isRetentionFlow: boolean;
  isSignedIn: boolean;
}

/** What "next" is depends on the learner's choice; "back" leaves that choice aside. */
export type WayOn = 'back' | 'return flow' | 'next' | 'points';

/** What follows a listening lesson's result: the first that fits. */
export function wayFromResult({ hasOwnPlan, isRetentionFlow, isSignedIn }: Finisher): WayOn {
  if (hasOwnPlan) return 'back';
  if (isRetentionFlow) return 'return flow';
  return isSignedIn ? 'points' : 'next';
}
