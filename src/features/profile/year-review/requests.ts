import { api } from '#/services/http/client';
import { records, type Shape } from '#/store/reply-shape';
import { request } from '#/store/request';

import type { YearEndReview } from './records';

const review: Shape = (v) => v.object({ review_elements: records(v) });

/** A new request replaces all earlier ones, so that only the last reply opens the review. */
export const requestDataNewYear = request('REQUEST_DATA_NEW_YEAR', {
  send: () => api.authGet<YearEndReview>('/personal/year_end_review'),
  shape: review,
  replaces: 'all',
});

/** Tells the server what the learner has seen of the review, so that the server stops announcing it. */
export const saveReviewAction = request('SAVE_REVIEW_ACTION', {
  send: (data: { user_action: 'OPEN_REVIEW' | 'FINISHED_REVIEW' }) =>
    api.authPost('/communicate/review_action', data),
  replaces: 'none',
});
