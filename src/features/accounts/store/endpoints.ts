import { appVersion } from '#/platform/device';
import { deviceFacts, guestDevice, notificationFact } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { getCurrentRoute } from '#/services/navigation';
import { localTime } from '#/utils/times';

import type { ProfileReply } from './actions';

const endPoints = {
  PROFILE_USER: '/usersv/api/v1/user',
  INFO: '/learnfeed/personal',
  GET_LIST_TOPICS: '/personal/notification_topics',
  USING_APP: '/personal/using_app',
} as const;

/** How much use one ping reports, in milliseconds: the time between two pings. */
const PING_SPAN = 10_000;

export const userEndPoints = {
  getInfo: (data?: object) =>
    api.get<ProfileReply>(endPoints.INFO, { ...data, ...notificationFact(), ...guestDevice() }),

  getProfileUser: (data?: object) =>
    api.authGetLearn<ProfileReply>(endPoints.PROFILE_USER, {
      ...data,
      ...deviceFacts,
      ...notificationFact(),
      ...guestDevice(),
    }),

  getListTopic: (data?: object) =>
    api.get<{ topics?: string[] }>(endPoints.GET_LIST_TOPICS, { ...data, app_version: appVersion }),

  usingApp: () =>
    api.authPut<{ is_show_nudge_in_app_signal?: boolean }>(endPoints.USING_APP, {
      start_time: localTime(new Date(Date.now() - PING_SPAN)),
      end_time: localTime(),
      screen_type: getCurrentRoute(),
    }),
};
