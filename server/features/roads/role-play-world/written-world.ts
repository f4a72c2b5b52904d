import type {
  DialogueStage,
  Effects,
} from '../../../../src/features/roads/role-play-world/records';
import type { Sentence } from '../../../course/content/types';
import type { WorldPlace } from '../../../course/lesson-media';

/** Columns to the right and rows up, from the lower left cell of the map. */
export type Place = [x: number, y: number];

export interface Answer {
  text?: string;
  /** One of the road's pictures, in place of the text. */
  picture?: string;
  /** The stage that it leads to. Without one the talk ends, and only then do the effects count. */
  to?: string;
  effects?: Effects;
  /** How well the stage's sentence was said, from 0 to 100. */
  score?: [from: number, to: number];
}

export interface Stage extends Pick<DialogueStage, 'onComplete'> {
  lines: Sentence[];
  /** After the last line. */
  answers?: Answer[];
  /** To be said aloud. The answers' scores tell what follows. */
  sentence?: string;
  /** A talk of the tutor's with the figure of this name. Its verdict is the place of an answer. */
  freeTalk?: { id: number; figure: string; view: string };
  /** Where there are no answers. */
  to?: string;
  /** They count where nothing follows. */
  effects?: Effects;
}

/** Mere lines, or stages by their names. The first one begins. */
export type Talk = Sentence[] | Record<string, Stage>;

/** What somebody says as a rule, and once an effect is on. The latest effect decides. */
export type Says = { default: Talk } & Record<string, Talk>;

export interface Person {
  at: Place;
  name: string;
  voice: 'woman' | 'man';
  /** Where the learner comes up to them. */
  side: 'left' | 'right';
  /** While no quest is with them. */
  says: Says;
}

export interface Thing {
  figure: string;
  size: [columns: number, rows: number];
  /** One for each that stands on the map. */
  at: Place[];
  /** It moves when it is tapped. */
  reacts?: true;
  /** It lies beneath the people. */
  isFlat?: true;
}

export interface Card {
  title: string;
  content: string;
  buttons: { [Action in 'closePopup' | 'exitSave' | 'exitNoSave' | 'tryAgain']?: string };
}

export interface WrittenQuest {
  /** It begins with this effect, or goes on with it. The first quest is there from the start. */
  after?: string;
  /** The marker goes from one to the next. */
  stages: { who: string; says: Says }[];
  /** At its end, chosen like what somebody says. */
  cards?: { default: Card } & Record<string, Card>;
}

/** A world as it is written down. `build-world.ts` makes of it what the app reads. */
export interface WrittenWorld {
  /** Of its map and its music. */
  name: WorldPlace;
  /** Of the map's edge. */
  color: string;
  /** Where nobody can go, though nothing stands there: from a cell, so many columns and rows. */
  closed: { at: Place; size: [number, number] }[];
  /** Where the learner begins. */
  start: Place;
  people: Record<string, Person>;
  things: Thing[];
  quests: Record<string, WrittenQuest>;
  /** Greets the learner, with one of the road's pictures. */
  welcome?: Card & { picture: string };
}
