import type { Learner } from './learner';

declare module './learner' {
  interface Learner {
    /** How many lessons and reviews have been handed out. */
    turns?: number;
    /** The missions whose lessons some of these were, by the turn's number. */
    missionTurns?: Record<number, number>;
    /** The latest lesson or review that came to its end. */
    lastRun?: { turn: number; longestRun: number; isRelearn: boolean };
  }
}

/**
 * The league pays once for each number. Where a mission plays a lesson that a course has too, name
 * it: the results tell only the turn.
 */
export function nextTurn(learner: Learner, missionId?: number) {
  const turn = (learner.turns = (learner.turns ?? 0) + 1);
  if (missionId) (learner.missionTurns ??= {})[turn] = missionId;
  return turn;
}

/** The mission that this turn's lesson was handed out for; a course's own lesson has none. */
export const missionOfTurn = ({ missionTurns }: Learner, turn: unknown) =>
  missionTurns?.[Number(turn)];
