import { call, put } from 'redux-saga/effects';

import { updateShowIconNoti } from '#/features/retention/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { rememberTopics } from '#/services/push-topics';
import { answer, every, latest, worker } from '#/store/requests';

import * as actions from './actions';
import { userEndPoints } from './endpoints';

function* keepProfile(profile: actions.ProfileReply = {}) {
  GlobalVariable.app_user_tier = profile.app_user_tier ?? undefined;
  yield put(actions.responseInfoUser(profile));
}

export const userSaga = worker(
  every(
    actions.getInfo,
    answer(userEndPoints.getInfo, {
      *keep(info) {
        yield put(actions.responseInfoUser({ name: info?.username ?? null }));
      },
    }),
  ),
  latest(
    actions.initState,
    answer(
      () => (GlobalVariable.accessToken ? userEndPoints.getProfileUser() : userEndPoints.getInfo()),
      { keep: keepProfile },
    ),
  ),
  latest(
    actions.getListTopics,
    answer(userEndPoints.getListTopic, {
      *keep(data) {
        yield call(rememberTopics, data?.topics ?? []);
      },
    }),
  ),
  every(
    actions.usingApp,
    answer(userEndPoints.usingApp, {
      *keep(data) {
        const isShowIconNoti = data?.is_show_nudge_in_app_signal;
        if (isShowIconNoti) yield put(updateShowIconNoti({ data: { isShowIconNoti } }));
      },
    }),
  ),
);
