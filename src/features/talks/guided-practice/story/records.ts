export interface StoryQuestion {
  /** The text. `<blue>` tags highlight words. */
  question?: string;
  /** The question's name in the progress bar. */
  header?: string;
  /** The address of the tutor's picture. */
  image?: string;
  audio?: string;
}

export interface StoryData {
  sentence_en?: string;
  sentence_vi?: string;
  /** The address of the story's picture, in spite of the field's name. */
  title?: string;
  questions?: StoryQuestion[];
}

/** The story that the server has made from the learner's answers. */
export interface LongSentenceResult {
  title?: string;
  sub_title?: string;
  text_answer?: string;
  /** The sentences of the story, which can be saved one by one. */
  separated_sentences?: string[];
  audio?: string;
}
