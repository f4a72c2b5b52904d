/** The content of a "LOOP_SENTENCE" step. */
export interface RepeatSentenceData {
  image?: string;
  sentence_en?: string;
  sentence_vi?: string;
  sentence_audio?: string;
  /** The instruction above the phrases. */
  title?: string;
  phrases?: { phrase?: string; phrase_audio?: string }[];
}

/** A "WEAK_CARD" step has no content. The step requests its card from the server. */
export type WeakCardData = object;

export interface ReflexMessage {
  type?: 'text' | 'image' | (string & {});
  /** Who says the message. Messages of "user" are on the right. */
  owner?: string;
  /**
   * The text, or the address of a picture or video. In a message that the learner has to say, underscores
   * stand for the words.
   */
  content_en?: string;
  content_vi?: string;
  audio?: string;
  /** Tells the learner what to say. Only messages that they have to say have a tip. */
  tip?: string;
  true_answer?: string;
}

/** The content of a "REFLEX" step. */
export interface ReflexData {
  title?: string;
  messages?: ReflexMessage[];
  /**
   * Maps the spellings that the speech recognition uses to the words of the answer, such as { 2: "two" }.
   */
  word_mapping?: Record<string, string>;
}
