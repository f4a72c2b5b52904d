import { createAction } from '@reduxjs/toolkit';

import type { Id } from '#/features/learn-feed/store/road';
import { requestAction } from '#/store/requests';

import type { LockState, SituationHomeReply, TopicLesson, TopicRecord } from './topics';

export interface HomeRequest {
  device_id?: string;
  /** The road opens for the first time in this run, so that a popup may greet the learner. */
  is_open_app: boolean;
}

export interface TopicSearch {
  category?: string;
  keyword?: string;
  isDelay?: boolean;
}

export interface TopicSearchReply {
  topics?: TopicRecord[];
  categories?: { name?: string }[];
}

/** What there is to learn. */
export const requestSituation = requestAction<object, SituationHomeReply>('REQUEST_SITUATION');
/** The same for the road itself, which keeps what else the reply tells. */
export const requestSituationHome = requestAction<
  HomeRequest,
  { lessonSituation: SituationHomeReply; lessonTopicDetail: unknown }
>('REQUEST_SITUATION_HOME');
export const requestTopicDetail = requestAction<{ topic_id: Id }, { lessons?: TopicLesson[] }>(
  'REQUEST_TOPIC_DETAIL',
);
export const requestLockState = requestAction<{ lesson_id: Id }, LockState>('REQUEST_LOCK_STATE');
export const requestSearchTopic = requestAction<TopicSearch, TopicSearchReply>(
  'REQUEST_SEARCH_TOPIC',
);

/** Which ways into further lessons the road offers. */
export const saveSituation = createAction<{ is_show_learning_energy_entry?: boolean }>(
  'GET_DETAIL_TOPIC',
);
export const saveLearningChoiceEntry = createAction<{ is_show_learning_by_choice_entry?: boolean }>(
  'GET_LEARNING_CHOICE_ENTRY',
);
