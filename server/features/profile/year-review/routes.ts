import type { YearEndReviewBlock } from '../../../../src/features/account/new-year/store/actions';
import type { Routes } from '../../../core/routes';
import { review } from './review';

declare module '../../../core/learner' {
  interface Learner {
    /** The year review that the server offers the learner. Absent out of season. */
    yearReview?: YearEndReviewBlock;
  }
}

export const yearReview: Routes = {
  'GET /kivo/api/v1/personal/year_end_review': ({ learner }) => review(learner),

  'POST /kivo/api/v1/communicate/review_action': ({ learner, body }) => {
    const block = learner.yearReview;
    if (block && body.user_action === 'OPEN_REVIEW') block.is_show_popup = false;
    if (block && body.user_action === 'FINISHED_REVIEW')
      block.is_show_year_end_review_signal = false;
    return {};
  },
};
