import type { Line } from '../../study/study-lessons/course/types';

declare module '../../study/study-lessons/course/types' {
  interface StudyStep {
    /** For the server only: of ROLE_PLAY. */
    rolePlay?: RolePlay;
  }
}

export interface RolePlayTurn {
  /** What the learner is told to say. */
  say: string;
  /** What the character says to it, in speaking order. */
  reply: Line[];
}

/** A written dialogue in which every answer is given beforehand. */
export interface RolePlay {
  opening: Line[];
  turns: RolePlayTurn[];
  /** Said to anything else: the turn is offered once more. */
  again: Line;
  /** Said to a second miss, and then the dialogue goes on as if the turn had been right. */
  moveOn: Line;
}
