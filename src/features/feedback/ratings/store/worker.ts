import { put } from 'redux-saga/effects';

import { userEndPoints } from '#/features/account/accounts/store/endpoints';
import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { answer, latest, worker } from '#/store/requests';

import { onGetStatusRating, onUpdateShowRating, onUpdateStatusRatingOnboard } from './actions';

const checkRatingApp = (data: object = {}) =>
  api.get<{ has_rated_app?: boolean } | undefined>('/personal/has_rated_in_app', {
    ...data,
    ...guestDevice(),
  });

export const ratingSaga = worker(
  latest(
    onGetStatusRating,
    answer(checkRatingApp, {
      *keepAfter(reply) {
        yield put(onUpdateShowRating({ data: { isShowRating: reply?.has_rated_app ?? false } }));
      },
    }),
  ),
  latest(onUpdateStatusRatingOnboard, answer(userEndPoints.updateRatingOnboardApp)),
);
