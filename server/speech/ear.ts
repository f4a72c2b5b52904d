import type { Score } from './score';

export interface Said {
  /** One of the sentences that were passed to `recognise`, unchanged. */
  sentence: string;
  /** The whole sentence if all of it was heard, otherwise only the words that were heard. */
  text: string;
}

/**
 * Speech recognition for takes in English, with 16,000 samples a second and one channel. `name` is the
 * speaker's own name. Where they introduce themselves with it, whatever is heard in its place counts as
 * right.
 */
export interface Ear {
  /** Scores how well the text was said. Undefined if nobody has spoken, or the text has no words. */
  score(samples: Int16Array, text: string, name?: string): Promise<Score | undefined>;
  /**
   * Finds which of the sentences was said. Undefined if none fits. `due` is the sentence that the learner is
   * asked for. It is only a hint for `guessingEar`, which can't tell words apart.
   */
  recognise(
    samples: Int16Array,
    sentences: readonly string[],
    due?: string,
    name?: string,
  ): Promise<Said | undefined>;
}

/** Wraps an ear, so that callers needn't pass the speaker's name. */
export const earOf = (ear: Ear, name?: string): Ear => ({
  score: (samples, text) => ear.score(samples, text, name),
  recognise: (samples, sentences, due) => ear.recognise(samples, sentences, due, name),
});
