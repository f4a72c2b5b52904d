import type { Sentence } from '../../../../course/content/types';
import type { Line } from '../../../../course/lesson-media';

/** A question about a short dialogue, which the learner hears first. */
interface Question {
  about: Line[];
  ask: Sentence;
}

/** A question with answers to choose from. The right one comes first, and the app shuffles them. */
type ChoiceEntry = Question & { answers: string[] };

/**
 * A question that is answered aloud. Speech recognition chooses between these answers, so each wrong one has
 * to sound different from the right ones.
 */
export type SpeakEntry = Question & { right: string[]; wrong: string[] };

/**
 * Sentences in which the words in [brackets] are left out. The learner arranges the missing words, or types
 * the only missing one.
 */
type ArrangeEntry = { arrange: Line };
type TypeEntry = { type: Line };

export type ListenEntry = ChoiceEntry | SpeakEntry | ArrangeEntry | TypeEntry;

export interface StoryEntry {
  /** What the story is about, and a scene that shows it. */
  about: Sentence;
  scene: string;
  questions: {
    /** The header above the question, in Vietnamese. */
    name: string;
    ask: Sentence;
    /** What the learner can talk about in the answer, in Vietnamese. */
    hint: string;
    /**
     * Likely answers. The first answers to all questions make a story together, and so do most other
     * combinations.
     */
    answers: [Sentence, ...Sentence[]];
  }[];
}

export interface GuidedEntry {
  listening: ListenEntry[];
  story: StoryEntry;
}
