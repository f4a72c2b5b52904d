import type { Sentence } from '../../../../course/content/types';
import type { Gesture } from '../../character-talk/acting';

/**
 * A line that the tutor says. `how` leaves out its voice, delays it, or names an animated figure's gesture.
 */
export type TutorLine = [...Sentence, how?: 'silent' | 'late' | Gesture];

export interface DialogueTurn {
  /** What the learner may say. "{name}" stands for their name. */
  hint: Sentence;
  /**
   * The hint with a common mistake. It has to sound different enough for speech recognition to tell the two
   * apart.
   */
  mistake?: { said: string; why: string };
  /** Other ways to say the hint. The reply fits them too. */
  alike?: Sentence[];
  /** Other answers that are understood. They get `otherReply`, if there is one. */
  others?: Sentence[];
  /** The tutor's reply to the hint, in speaking order. Its last line is what the learner answers next. */
  reply: TutorLine[];
  /**
   * The tutor's reply to `others`, and to answers that aren't understood. Only needed if `reply` doesn't fit
   * them.
   */
  otherReply?: TutorLine[];
}

export interface Dialogue {
  opening: TutorLine[];
  turns: [DialogueTurn, DialogueTurn, DialogueTurn];
}

export interface Character {
  name: string;
  /** The name of the character's portrait, without "lesson-" in front. */
  face: string;
  voice: 'woman' | 'man';
  /** How strong each trait is, in percent. */
  traits: Record<string, number>;
}

interface SampleGroup {
  use: string;
  /** The name of a picture in `server/course/media/pictures`. */
  icon: string;
  sentences: Sentence[];
}

/** What the learner reads about a situation before its talk. The texts are in Vietnamese. */
export interface Story {
  /** The name of the course's picture that shows the situation. */
  scene: string;
  character: Character;
  situation: string;
  tasks: string[];
  note?: string;
}

export interface SituationEntry extends Story {
  dialogue: Dialogue;
  /**
   * Sample sentences for the talk. With them, the talk also gets a translate button, and its hints get
   * voices.
   */
  samples?: SampleGroup[];
  /**
   * Lets this talk be used for situations that learners make up, if they contain one of the phrases in
   * `for`. The opening is then cut to one line: the first, or the one at the index `opensWith`.
   *
   * `learnerIs` says whether the learner serves somebody in this talk ("host") or is served ("guest"). The
   * talk isn't used if they have chosen the opposite role, or a partner of the other gender.
   */
  standsIn?: { for: string[]; opensWith?: number; learnerIs?: 'host' | 'guest' };
  /** A second talk that continues this one. */
  extension?: Dialogue;
  /** Shows tooltips, for learners who see a talk for the first time. */
  isExplained?: true;
  /** The place whose sounds are played: a greeting before the talk, and background noise during it. */
  ambience?: string;
  /** Learners who leave the talk early are asked why. */
  asksWhy?: true;
  /** The main button of the talk's result opens a survey first. */
  endsInSurvey?: true;
  /** The character is an animated figure, whose lips move. */
  isActed?: true;
}

export interface SuggestedEntry extends SituationEntry {
  /** The learner's role and the tutor's. */
  roles: [string, string];
}

export interface AnnouncedEntry extends Story {
  lock: 'JOIN' | 'SYSTEM_DOWNTIME' | 'UPCOMING';
}
