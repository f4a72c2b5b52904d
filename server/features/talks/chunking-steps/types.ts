import type { Line } from '../../study/study-lessons/course/types';

declare module '../../study/study-lessons/course/types' {
  interface StudyStep {
    /** For the server only: the dialogue of a ROLE_PLAY step. */
    rolePlay?: RolePlay;
  }
}

export interface RolePlayTurn {
  /** The line that the learner is asked to say. */
  say: string;
  /** What the character replies, in speaking order. */
  reply: Line[];
}

/** A written dialogue in which the learner is told each of their lines. */
export interface RolePlay {
  opening: Line[];
  turns: RolePlayTurn[];
  /** The character's reply to a wrong line. The learner may then try again. */
  again: Line;
  /** The character's reply to a second wrong line. The dialogue then continues as if it had been right. */
  moveOn: Line;
}
