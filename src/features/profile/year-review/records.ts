/** One figure of the learner's year. */
export interface ReviewElement {
  /** The kind of figure, such as "SPEAK" or "PRONOUNCE_SCORE". It decides how the number is formatted. */
  type?: string;
  title?: string;
  quantity?: number;
  unit?: string;
  description?: string;
  /** A text directly after the number, such as "%". */
  subScore?: string;
}

/** What the learner has done in a year of English. */
export interface YearEndReview {
  /** The title that the learner has earned. */
  description?: string;
  /** The learner is among the best `top_rank` percent. */
  top_rank?: number;
  review_elements?: ReviewElement[];
}

/** A new year's greeting, whose button leads to a topic. */
export interface GiftTopicPopupData {
  image?: string;
  title?: string;
  text?: string;
  button?: string;
  topic_id?: number | string;
}
