import { fieldAction } from '#/store/fields';

/** How the server offers the review of the learner's year. */
export interface YearEndReviewBlock {
  /** A dot points the learner to it. */
  is_show_year_end_review_signal?: boolean;
  /** It opens with a few words first. */
  is_show_popup?: boolean;
}

export interface ReviewState {
  /** False while a review is waiting to be seen. */
  isReadNewYear: boolean;
  /** What the banner on the profile offers. */
  isShowModalNewYear: YearEndReviewBlock | null;
}

/** Without a review the banner goes. */
export const updateStatusShowNewYear = fieldAction<ReviewState, 'isShowModalNewYear'>(
  'UPDATE_STATUS_SHOW_NEW_YEAR',
);
/** The dot that points to the review goes once it has been read. */
export const updateStatusNewYearProfile = fieldAction<ReviewState, 'isReadNewYear'>(
  'UPDATE_STATUS_NEW_YEAR_PROFILE',
);
