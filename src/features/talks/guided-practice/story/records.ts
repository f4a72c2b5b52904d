export interface StoryQuestion {
  /** May hold tags. */
  question?: string;
  /** Names it in the progress line. */
  header?: string;
  /** The face of who asks. */
  image?: string;
  audio?: string;
}

export interface StoryData {
  sentence_en?: string;
  sentence_vi?: string;
  /** The address of the picture. */
  title?: string;
  questions?: StoryQuestion[];
}

/** The text that the server has made of the learner's answers. */
export interface LongSentenceResult {
  title?: string;
  sub_title?: string;
  text_answer?: string;
  /** Its sentences, to be saved one by one. */
  separated_sentences?: string[];
  audio?: string;
}
