import type { Learner } from './learner';

declare module './learner' {
  interface Learner {
    /**
     * The latest `turn_play`. Each lesson, review, test or dub gets the next number when the learner begins
     * it.
     */
    turns?: number;
    /** The ids of the missions that opened a lesson of a course, by the lesson's `turn_play`. */
    missionTurns?: Record<number, number>;
    /**
     * The lesson or review that the learner finished last. `longestRun` is its longest streak of right
     * answers.
     */
    lastRun?: { turn: number; longestRun: number; isRelearn: boolean };
  }
}

/**
 * Returns the `turn_play` for a lesson, review, test or dub that the learner begins. The league gives points
 * only once for each number.
 *
 * If a mission opens a lesson that the learner can also take in a course, pass the mission's id. Later
 * requests may name only the `turn_play`, by which `missionOfTurn` finds the mission.
 */
export function nextTurn(learner: Learner, missionId?: number) {
  const turn = (learner.turns = (learner.turns ?? 0) + 1);
  if (missionId) (learner.missionTurns ??= {})[turn] = missionId;
  return turn;
}

/**
 * The id of the mission that opened the lesson with this `turn_play`. Undefined if the learner took the
 * lesson in its course.
 */
export const missionOfTurn = ({ missionTurns }: Learner, turn: unknown) =>
  missionTurns?.[Number(turn)];
