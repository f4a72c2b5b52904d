import { deviceFacts, guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import { store } from '#/store/store';

import { onUpdateShowRating } from './store/actions';

export interface RatingAnswer {
  action_rating: 'like' | 'sent' | 'ask_later' | 'dislike';
  screen: string;
}

/** Loads whether the learner has already answered the rating prompt with yes or no. */
export const onGetStatusRating = request('ON_GET_STATUS_RATING', {
  send: (data?: object) =>
    api.get<{ has_rated_app?: boolean } | undefined>('/personal/has_rated_in_app', {
      ...data,
      ...guestDevice(),
    }),
  replaces: 'all',
  keepAfter(reply) {
    store.dispatch(onUpdateShowRating({ data: { isShowRating: reply?.has_rated_app ?? false } }));
  },
});

/** Adds a guest's device to the address, which is where the server expects it. */
const ofGuestDevice = (path: string) =>
  GlobalVariable.accessToken
    ? path
    : `${path}?device_id=${encodeURIComponent(GlobalVariable.deviceId ?? '')}`;

/**
 * Sends the learner's answer to the prompt. True means that they rate the app, false that they won't, and
 * null that they want to be asked again later.
 */
export const onUpdateStatusRating = request('ON_UPDATE_STATUS_RATING', {
  send: (data: { has_rated_app: boolean | null }) =>
    api.put(ofGuestDevice('/personal/in_app_rating_success'), { ...deviceFacts, ...data }),
});

/** Sends whether a newcomer likes the app so far. */
export const onUpdateStatusRatingOnboard = request('ON_UPDATE_STATUS_RATING_ONBOARD', {
  send: (data: { is_like_onboard_flow: boolean }) =>
    api.post(ofGuestDevice('/communicate/rate_onboard_flow'), { ...deviceFacts, ...data }),
});

/** Loads whether the server wants the learner to be asked for a rating. */
export const getRecommendRating = request('GET_RECOMMEND_RATING', {
  send: () => api.get<{ is_show_rating?: boolean }>('/learnext/api/v1/recommend-rating'),
});

export const storeRating = request('STORE_RATING', {
  send: (data: RatingAnswer) => api.put('/learnext/api/v1/rating-store', data),
});
