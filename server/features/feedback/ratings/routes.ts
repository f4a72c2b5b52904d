import type { Routes } from '../../../core/routes';

declare module '../../../core/learner' {
  interface Learner {
    /** What the learner last answered when asked for a rating. */
    rating?: string;
  }
}

/** How long learners must have used the app before the server recommends asking them for a rating. */
const SECONDS_BEFORE_ASKING = 600;

export const ratings: Routes = {
  'GET /kivo/api/v1/personal/has_rated_in_app': ({ learner }) => ({
    has_rated_app: learner.rating !== undefined && learner.rating !== 'ask_later',
  }),

  // `has_rated_app` is null if the learner wants to be asked again later. After true or false, they aren't
  // asked again.
  'PUT /kivo/api/v1/personal/in_app_rating_success': ({ learner, body }) => {
    const { has_rated_app } = body;
    learner.rating =
      has_rated_app === true ? 'sent' : has_rated_app === false ? 'dislike' : 'ask_later';
    return {};
  },

  'GET /learnext/api/v1/recommend-rating': ({ learner }) => ({
    is_show_rating:
      (learner.secondsInApp ?? 0) >= SECONDS_BEFORE_ASKING &&
      (!learner.rating || learner.rating === 'ask_later'),
  }),

  'PUT /learnext/api/v1/rating-store': ({ learner, body }) => {
    learner.rating = String(body.action_rating);
    return {};
  },

  'POST /kivo/api/v1/communicate/rate_onboard_flow': ({ learner, body }) => {
    if (learner.onboarding) learner.onboarding.isLiked = body.is_like_onboard_flow === true;
    return {};
  },
};
