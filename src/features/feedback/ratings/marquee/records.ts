export interface UserRating {
  title?: string;
  /** The number of stars. */
  rating?: number;
  subtitle?: string;
}

/** Other learners' ratings of the app, and the texts around them. */
export interface RatingMarqueeData {
  title?: string;
  subtitle?: string;
  user_rating?: UserRating[];
  /** The texts of the two buttons. */
  button_left?: string;
  button_right?: string;
}
