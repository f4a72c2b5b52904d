import { put } from 'redux-saga/effects';

import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { answer, latest } from '#/store/requests';

import { onGetStatusRating, onUpdateShowRating } from './actions';

const checkRatingApp = (data: object = {}) =>
  api.get<{ has_rated_app?: boolean } | undefined>('/personal/has_rated_in_app', {
    ...data,
    ...guestDevice(),
  });

export const ratingSaga = latest(
  onGetStatusRating,
  answer(checkRatingApp, {
    *keepAfter(reply) {
      yield put(onUpdateShowRating({ data: { isShowRating: reply?.has_rated_app ?? false } }));
    },
  }),
);
