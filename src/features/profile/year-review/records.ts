/** One figure of the year. */
export interface ReviewElement {
  /** "SPEAK" is a long count, "PRONOUNCE_SCORE" a score; all others are plain counts. */
  type?: string;
  title?: string;
  quantity?: number;
  unit?: string;
  description?: string;
  /** Glued to the number. */
  subScore?: string;
}

/** What the learner has done in a year of English. */
export interface YearEndReview {
  /** The title that they have earned. */
  description?: string;
  /** They are among the first so many percent. */
  top_rank?: number;
  review_elements?: ReviewElement[];
}

/** A greeting for the new year, which leads to a topic. */
export interface GiftTopicPopupData {
  image?: string;
  title?: string;
  text?: string;
  button?: string;
  topic_id?: number | string;
}
