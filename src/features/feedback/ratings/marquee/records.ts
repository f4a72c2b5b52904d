export interface UserRating {
  title?: string;
  /** How many stars. */
  rating?: number;
  subtitle?: string;
}

/** What other learners say of the app. */
export interface RatingMarqueeData {
  title?: string;
  subtitle?: string;
  user_rating?: UserRating[];
  /** The labels of the ways on. */
  button_left?: string;
  button_right?: string;
}
