import type { Sentence } from '../../../../course/content/types';
import type { Line } from '../../../../course/lesson-media';

/** Comes after a short exchange that the learner hears, and is about it. */
interface Question {
  about: Line[];
  ask: Sentence;
}

/** The right answer comes first: the exercise shuffles. */
export type ChoiceEntry = Question & { answers: string[] };

/** The ear knows these, so each has to sound unlike those of the other kind. */
export type SpeakEntry = Question & { right: string[]; wrong: string[] };

/** A line of which the words in [brackets] are left out: to be put in order, or the one to be typed. */
export type ArrangeEntry = { arrange: Line };
export type TypeEntry = { type: Line };

export type ListenEntry = ChoiceEntry | SpeakEntry | ArrangeEntry | TypeEntry;

export interface StoryEntry {
  /** What the story is about, and a scene that shows it. */
  about: Sentence;
  scene: string;
  questions: {
    /** Names the question in the header, in Vietnamese. */
    name: string;
    ask: Sentence;
    /** What the answer may tell, in Vietnamese. */
    hint: string;
    /** Likely ones. Together, the first ones make a story, and so do most others. */
    answers: [Sentence, ...Sentence[]];
  }[];
}

export interface GuidedEntry {
  listening: ListenEntry[];
  story: StoryEntry;
}
