import { fieldAction } from '#/store/fields';

/** The server's offer to look back at the learner's year. */
export interface YearEndReviewBlock {
  /** Whether a dot on the Profile tab points out the review. */
  is_show_year_end_review_signal?: boolean;
  /** Whether a popup introduces the review before it opens. */
  is_show_popup?: boolean;
}

export interface ReviewState {
  /** False while a review is waiting to be seen. */
  isReadNewYear: boolean;
  /** The review that the banner on the Profile tab offers. Without one, there is no banner. */
  isShowModalNewYear: YearEndReviewBlock | null;
}

/** Sets or removes the review that the server offers. */
export const updateStatusShowNewYear = fieldAction<ReviewState, 'isShowModalNewYear'>(
  'UPDATE_STATUS_SHOW_NEW_YEAR',
);
/** Sets whether the learner has read the review. Once they have, the dot disappears. */
export const updateStatusNewYearProfile = fieldAction<ReviewState, 'isReadNewYear'>(
  'UPDATE_STATUS_NEW_YEAR_PROFILE',
);
