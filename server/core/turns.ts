import type { Learner } from './learner';

declare module './learner' {
  interface Learner {
    /** How many lessons and reviews have been handed out. Each has its number as its `turn_play`. */
    turns?: number;
    /** The missions that lessons were handed out for, by the lesson's turn. */
    missionTurns?: Record<number, number>;
    /**
     * The lesson or review that the learner finished last. `longestRun` is its longest streak of right
     * answers.
     */
    lastRun?: { turn: number; longestRun: number; isRelearn: boolean };
  }
}

/**
 * Numbers a lesson or review that is handed out. The league gives points only once for each number.
 *
 * Name the mission if a course has the same lesson: the results contain only the number, by which
 * `missionOfTurn` finds it.
 */
export function nextTurn(learner: Learner, missionId?: number) {
  const turn = (learner.turns = (learner.turns ?? 0) + 1);
  if (missionId) (learner.missionTurns ??= {})[turn] = missionId;
  return turn;
}

/** The mission that the lesson with this turn was handed out for. Undefined if it came from a course. */
export const missionOfTurn = ({ missionTurns }: Learner, turn: unknown) =>
  missionTurns?.[Number(turn)];
