import { call } from 'redux-saga/effects';

import { appVersion } from '#/platform/device';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { rememberTopics } from '#/services/push-topics';
import { request } from '#/store/request';

interface PushAddress {
  device_token: string | null;
}

const DEVICE_TOKEN = '/usersv/api/v1/user/device_token';

export const sendFcmToken = request('SEND_FCM_TOKEN', {
  send: (data: PushAddress) => api.authPostLearn(DEVICE_TOKEN, data),
});

/** No notifications any more; the learner stays signed in. */
export const removeFcmTokenWithoutLogout = request('REMOVE_FCM_TOKEN_WITHOUT_LOGOUT', {
  send: () => api.authDeleteLearn(DEVICE_TOKEN, { device_token: GlobalVariable.fcmToken }),
});

/** Signs this device out on the server. */
export const removeFcmToken = request('REMOVE_FCM_TOKEN', {
  send: (data: PushAddress) => api.authPostLearn('/usersv/api/v1/logout', data),
});

/** The study reminders that the server keeps for the learner. */
export const getListTopics = request('GET_LIST_TOPICS', {
  send: (data: object) =>
    api.get<{ topics?: string[] } | undefined>('/personal/notification_topics', {
      ...data,
      app_version: appVersion,
    }),
  replaces: 'all',
  *keep(reply) {
    yield call(rememberTopics, reply?.topics ?? []);
  },
});
