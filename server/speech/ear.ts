import type { Score } from './score';

export interface Said {
  /** One of the given sentences, as it was given. */
  sentence: string;
  /** The sentence itself where all of it was heard, and else those of its words that were. */
  text: string;
}

/**
 * What listens to takes of English: 16,000 samples a second, one channel. `name` is the speaker's own:
 * where they say who they are, whatever they say is right.
 */
export interface Ear {
  /** How well the text was said. Nothing where nobody has spoken, or the text has no words. */
  score(samples: Int16Array, text: string, name?: string): Promise<Score | undefined>;
  /**
   * Which of the sentences was said. Nothing where none fits. `due` is the one that the learner is
   * asked for: an ear that can't tell them apart guesses it.
   */
  recognise(
    samples: Int16Array,
    sentences: readonly string[],
    due?: string,
    name?: string,
  ): Promise<Said | undefined>;
}

/** An ear that knows who speaks. */
export const earOf = (ear: Ear, name?: string): Ear => ({
  score: (samples, text) => ear.score(samples, text, name),
  recognise: (samples, sentences, due) => ear.recognise(samples, sentences, due, name),
});
