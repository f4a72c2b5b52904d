import type {
  DialogueStage,
  Effects,
} from '../../../../src/features/roads/role-play-world/records';
import type { Sentence } from '../../../course/content/types';
import type { WorldPlace } from '../../../course/lesson-media';

/** A cell: columns to the right and rows up, counted from the lower left cell of the map. */
export type Place = [x: number, y: number];

export interface Answer {
  text?: string;
  /** The name of one of the road's pictures, which is shown instead of the text. */
  picture?: string;
  /** The name of the stage that follows. Without one, the talk ends and the effects apply. */
  to?: string;
  effects?: Effects;
  /** The range of scores for this answer, from 0 to 100, if the stage has a sentence to say. */
  score?: [from: number, to: number];
}

export interface Stage extends Pick<DialogueStage, 'onComplete'> {
  lines: Sentence[];
  /** The answers to choose from after the last line. */
  answers?: Answer[];
  /** A sentence that the learner has to say. The score picks one of the answers. */
  sentence?: string;
  /**
   * A free talk. `id` is its topic, `figure` and `view` are the names of the character and of the
   * background. Its verdict picks one of the answers.
   */
  freeTalk?: { id: number; figure: string; view: string };
  /** The name of the stage that follows, if there are no answers. */
  to?: string;
  /** The effects apply only if no stage follows. */
  effects?: Effects;
}

/** The lines of a talk, or its stages by name. The first stage begins the talk. */
type Talk = Sentence[] | Record<string, Stage>;

/**
 * What a person says by default, and what they say once an effect such as `hasBread` is on. If several
 * effects are on, the latest one counts.
 */
export type Says = { default: Talk } & Record<string, Talk>;

export interface Person {
  at: Place;
  name: string;
  voice: 'woman' | 'man';
  /** The side on which the learner stands to talk to them. */
  side: 'left' | 'right';
  /** What they say while they have no part in a quest. */
  says: Says;
}

export interface Thing {
  figure: string;
  size: [columns: number, rows: number];
  /** The cells where the thing stands, one for each copy of it. */
  at: Place[];
  /** Whether it moves when it is tapped. */
  reacts?: true;
  /** Whether it lies flat on the ground, beneath the people. */
  isFlat?: true;
}

export interface Card {
  title: string;
  content: string;
  buttons: { [Action in 'closePopup' | 'exitSave' | 'exitNoSave' | 'tryAgain']?: string };
}

export interface WrittenQuest {
  /**
   * The effect that starts the quest, or resumes it if it had to wait for another quest. A world's first
   * quest starts by itself.
   */
  after?: string;
  /**
   * The people of the quest, one after another, and what they say. The quest marker moves along with them.
   */
  stages: { who: string; says: Says }[];
  /** The card at the end of the quest: the default one, or one for an effect that is on. */
  cards?: { default: Card } & Record<string, Card>;
}

/** A world in the format in which it is written. `build-world.ts` turns it into the app's format. */
export interface WrittenWorld {
  /** The name of the world's map and of its music. */
  name: WorldPlace;
  /** The colour of the map's edge, which continues around the map. */
  color: string;
  /**
   * Areas that nobody can enter, such as houses that are part of the map: the lower left cell, and the
   * number of columns and rows.
   */
  closed: { at: Place; size: [number, number] }[];
  /** The cell where the learner starts. */
  start: Place;
  people: Record<string, Person>;
  things: Thing[];
  quests: Record<string, WrittenQuest>;
  /** The card that welcomes the learner, with one of the road's pictures. */
  welcome?: Card & { picture: string };
}
