/** "LOOP_SENTENCE" */
export interface RepeatSentenceData {
  image?: string;
  sentence_en?: string;
  sentence_vi?: string;
  sentence_audio?: string;
  /** Over the phrases. */
  title?: string;
  phrases?: { phrase?: string; phrase_audio?: string }[];
}

/** "WEAK_CARD" has no content of its own: the card is asked for. */
export type WeakCardData = object;

export interface ReflexMessage {
  type?: 'text' | 'image' | (string & {});
  /** "user" stands on the right. */
  owner?: string;
  /**
   * The line; of a learner's line its blanks, one run of underscores for each word; of a picture its
   * address.
   */
  content_en?: string;
  content_vi?: string;
  audio?: string;
  /** Makes this a line that the learner says. */
  tip?: string;
  true_answer?: string;
}

/** "REFLEX" */
export interface ReflexData {
  title?: string;
  messages?: ReflexMessage[];
  /** What may be heard, and the word of the answer that it stands for. */
  word_mapping?: Record<string, string>;
}
