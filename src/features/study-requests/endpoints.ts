import type { Id } from '#/features/learn-feed/store/road';
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api, apiKeepingNulls } from '#/services/http/client';

import type { TopicSearch, TopicSearchReply } from './actions';
import type { LockState, SituationHomeReply, TopicLesson } from './topics';

const endPoints = {
  REQUEST_SITUATION: 'communicate/topics',
  REQUEST_TOPIC_DETAIL: 'communicate/lessons',
  REQUEST_LOCK_STATE: 'communicate/practice_lesson_lock_state',
  REQUEST_SEARCH: '/communicate/topics/search',
  SAVE_POPUP: 'communicate/save_popup',
} as const;

/** A topic's progress has a place for each lesson, also for one of which nothing is known. */
const topicsApi = apiKeepingNulls('progress.*');

const device = () => ({ device_id: GlobalVariable.deviceId });

/** The server reads these as patterns unless they come encoded, once more than an address wants. */
const asPlainText = (keyword = '') =>
  keyword.replace(/[_[\]%]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);

export const gymEndPoints = {
  /** A tapped push may have named a place on the road: that is sent once. */
  requestSituation(data: object) {
    const { router_button_discovery } = GlobalVariable;
    GlobalVariable.router_button_discovery = null;
    return topicsApi.get<SituationHomeReply>(endPoints.REQUEST_SITUATION, {
      ...data,
      ...device(),
      router_button_discovery,
    });
  },

  requestTopicDetail: ({ topic_id }: { topic_id?: Id }) =>
    api.get<{ lessons?: TopicLesson[] }>(endPoints.REQUEST_TOPIC_DETAIL, { ...device(), topic_id }),

  requestLockState: ({ lesson_id }: { lesson_id: Id }) =>
    api.get<LockState>(endPoints.REQUEST_LOCK_STATE, { lesson_id }),

  requestSearchTopic: (data: TopicSearch) =>
    topicsApi.get<TopicSearchReply>(endPoints.REQUEST_SEARCH, {
      ...data,
      keyword: asPlainText(data.keyword),
      ...device(),
    }),

  /** The learner has seen a popup of this type, or wants no more of them. */
  savePopup: (popup_type: string) =>
    api.post(endPoints.SAVE_POPUP, { popup_type, ...guestDevice() }),
};
