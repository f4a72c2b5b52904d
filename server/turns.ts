import type { Learner } from './learners';

declare module './learners' {
  interface Learner {
    /** How many lessons and reviews have been handed out. */
    turns?: number;
    /** The latest lesson or review that came to its end. */
    lastRun?: { turn: number; longestRun: number; isRelearn: boolean };
  }
}

/** The league pays once for each number. */
export const nextTurn = (learner: Learner) => (learner.turns = (learner.turns ?? 0) + 1);
