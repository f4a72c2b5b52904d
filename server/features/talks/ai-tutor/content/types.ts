import type { Sentence } from '../../../../course/content/types';
import type { Gesture } from '../../character-talk/acting';

/** What the tutor says. Now and then a voice is missing, or a little late. Figures have gestures. */
export type TutorLine = [...Sentence, how?: 'silent' | 'late' | Gesture];

export interface DialogueTurn {
  /** What the learner may say. "{name}" in it is their own name. */
  hint: Sentence;
  /** The same with a mistake that many make. The ear must be able to tell the two apart. */
  mistake?: { said: string; why: string };
  /** Other ways to say it: the reply fits them too. */
  alike?: Sentence[];
  /** Other answers that are understood. */
  others?: Sentence[];
  /** In speaking order; ends with what the next turn answers. */
  reply: TutorLine[];
  /** To everything else, where the reply fits the hint alone. */
  otherReply?: TutorLine[];
}

export interface Dialogue {
  opening: TutorLine[];
  turns: [DialogueTurn, DialogueTurn, DialogueTurn];
}

export interface Character {
  name: string;
  /** One of the road's faces: "lesson-<face>". */
  face: string;
  voice: 'woman' | 'man';
  /** In percent. */
  traits: Record<string, number>;
}

export interface SampleGroup {
  use: string;
  /** One of the road's pictures. */
  icon: string;
  sentences: Sentence[];
}

/** What is told of a situation before its talk, in Vietnamese. */
export interface Story {
  /** The course's scene that it is set in. */
  scene: string;
  character: Character;
  situation: string;
  tasks: string[];
  note?: string;
}

export interface SituationEntry extends Story {
  dialogue: Dialogue;
  /** With them come the translate button, and voices for the hints. */
  samples?: SampleGroup[];
  /**
   * It plays situations that learners think up, if they name one of these. Then its opening is a single
   * line: the first, or the one with this index. With `learnerIs` it plays none in which the roles are
   * turned round.
   */
  standsIn?: { for: string[]; opensWith?: number; learnerIs?: 'host' | 'guest' };
  /** A second talk that goes on from here. */
  extension?: Dialogue;
  /** For learners who see a talk for the first time. */
  isExplained?: true;
  /** Sounds of the place: one that greets, and one that goes on below the talk. */
  ambience?: string;
  /** Whoever leaves early is asked why. */
  asksWhy?: true;
  /** From its result the first way on leads past a survey. */
  endsInSurvey?: true;
  /** A figure talks, whose lips move. */
  isActed?: true;
}

export interface SuggestedEntry extends SituationEntry {
  /** The learner's and the tutor's. */
  roles: [string, string];
}

export interface AnnouncedEntry extends Story {
  lock: 'JOIN' | 'SYSTEM_DOWNTIME' | 'UPCOMING';
}
