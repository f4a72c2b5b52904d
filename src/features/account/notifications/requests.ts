/*
 * Defines the requests for push tokens, reminder topics and the status of the news feed. Each
 * pairs a `send` function with, where the reply matters, a handler that passes it on: topics go to
 * `rememberTopics`, and the feed status goes to the store through `updateStatusPost`.
 */
import { appVersion } from '#/platform/device';
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { rememberTopics } from '#/services/push-topics';
import { request } from '#/store/request';
import { store } from '#/store/store';

import { updateStatusPost, type FeedStatusReply } from './store/actions';

const DEVICE_TOKEN = '/usersv/api/v1/user/device_token';

export const sendFcmToken = request('SEND_FCM_TOKEN', {
  send: (data: { device_token: string | null }) => api.authPostLearn(DEVICE_TOKEN, data),
});

/** Stops notifications to this device. The learner stays signed in. */
export const removeFcmTokenWithoutLogout = request('REMOVE_FCM_TOKEN_WITHOUT_LOGOUT', {
  // Uses the token that `learnPushToken` last stored, so it is undefined if none has been read.
  send: () => api.authDeleteLearn(DEVICE_TOKEN, { device_token: GlobalVariable.fcmToken }),
});

/** Loads the topics of the learner's study reminders. */
export const getListTopics = request('GET_LIST_TOPICS', {
  send: (data: object) =>
    api.get<{ topics?: string[] } | undefined>('/personal/notification_topics', {
      ...data,
      app_version: appVersion,
    }),
  replaces: 'all',
  keep(reply) {
    // A reply without topics counts as an empty list. Storing isn't awaited, so the request can
    // finish first.
    void rememberTopics(reply?.topics ?? []);
  },
});

export const requestStatusPost = request('REQUEST_STATUS_POST', {
  send: () => api.getLearn<FeedStatusReply>('usersv/api/v1/feed/post_status', guestDevice()),
  replaces: 'all',
  keepAfter(dataStatus) {
    store.dispatch(updateStatusPost({ data: { dataStatus } }));
  },
});
