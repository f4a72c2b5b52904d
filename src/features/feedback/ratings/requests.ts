import { put } from 'redux-saga/effects';

import { deviceFacts, guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { request } from '#/store/request';

import { onUpdateShowRating } from './store/actions';

export interface RatingAnswer {
  action_rating: 'like' | 'sent' | 'ask_later' | 'dislike';
  screen: string;
}

/** Whether the learner has rated the app already. */
export const onGetStatusRating = request('ON_GET_STATUS_RATING', {
  send: (data?: object) =>
    api.get<{ has_rated_app?: boolean } | undefined>('/personal/has_rated_in_app', {
      ...data,
      ...guestDevice(),
    }),
  replaces: 'all',
  *keepAfter(reply) {
    yield put(onUpdateShowRating({ data: { isShowRating: reply?.has_rated_app ?? false } }));
  },
});

/** The server wants to know a guest's device in the address itself. */
const ofGuestDevice = (path: string) =>
  GlobalVariable.accessToken
    ? path
    : `${path}?device_id=${encodeURIComponent(GlobalVariable.deviceId ?? '')}`;

/** What the learner has answered to the prompt: false won't rate, null is to be asked again later. */
export const onUpdateStatusRating = request('ON_UPDATE_STATUS_RATING', {
  send: (data: { has_rated_app: boolean | null }) =>
    api.put(ofGuestDevice('/personal/in_app_rating_success'), { ...deviceFacts, ...data }),
});

/** Whether a newcomer likes the app so far. */
export const onUpdateStatusRatingOnboard = request('ON_UPDATE_STATUS_RATING_ONBOARD', {
  send: (data: { is_like_onboard_flow: boolean }) =>
    api.post(ofGuestDevice('/communicate/rate_onboard_flow'), { ...deviceFacts, ...data }),
});

/** Whether the server wants the learner to be asked for a rating. */
export const getRecommendRating = request('GET_RECOMMEND_RATING', {
  send: () => api.get<{ is_show_rating?: boolean }>('/learnext/api/v1/recommend-rating'),
});

export const storeRating = request('STORE_RATING', {
  send: (data: RatingAnswer) => api.put('/learnext/api/v1/rating-store', data),
});
