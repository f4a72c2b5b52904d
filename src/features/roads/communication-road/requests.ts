/*
 * Defines the requests for the road, for a topic's lessons and for the topic search. Each pairs a
 * `send` function with the `shape` that its reply must have. Loading the road joins two replies
 * into one object, and `shape` and `keep` work on that object. `fetchLessons` serves both that
 * load, without a topic, and the topic detail, with one.
 */
import { updateStatusNewYearProfile } from '#/features/account/new-year/store/actions';
import { fetchTopics, topicsApi } from '#/features/course/learn-feed/fetch-topics';
import type { TopicLesson } from '#/features/course/learn-feed/topics';
import {
  saveLearningChoiceEntry,
  saveSituation,
} from '#/features/study/study-lessons/store/actions';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { isSuccess } from '#/store/answer';
import { records, type Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';
import { encodeSpecialCharacter, plainText } from '#/utils/texts';

import type { SituationHomeReply, TopicRecord } from './road';

/**
 * The entries of `progress` are left unchecked because a null among them is valid.
 */
const topics: Shape = (v) =>
  v.optional(v.array(v.object({ progress: v.optional(v.array(v.unknown())) })));

/**
 * Unlike a stage's `topics`, `stages` isn't optional, though an empty list fits.
 */
const road: Shape = (v) =>
  v.object({
    stages: v.array(v.object({ stage_order_view: v.optional(v.string()), topics: topics(v) })),
    onboard_topic: v.optional(v.object({ stage_name: v.optional(v.string()) })),
    popups: records(v),
  });

interface HomeRequest {
  device_id?: string;
  /**
   * True when the app has just started and nothing has greeted the learner yet. The server sends most popups
   * only then.
   */
  is_open_app: boolean;
}

const fetchLessons = ({ topic_id }: { topic_id?: Id }) =>
  api.get<{ lessons?: TopicLesson[] }>('communicate/lessons', { ...device(), topic_id });

/** Loads the road, and also requests lessons without naming a topic. Fails if either request fails. */
async function fetchRoad(asked: HomeRequest) {
  // Both requests run side by side. If one of them rejects, the whole load rejects at once and the
  // checks below aren't reached.
  const [situation, lessons] = await Promise.all([
    fetchTopics<SituationHomeReply>(asked),
    fetchLessons({}),
  ]);
  // A refused request can also resolve, with a reply that isn't a success, so `Promise.all` alone
  // wouldn't notice it. If both are refused, the road's reply is the one thrown.
  const refusal = [situation, lessons].find((reply) => !isSuccess(reply));
  if (refusal) throw refusal;
  const data = { lessonSituation: situation.data, lessonTopicDetail: lessons.data };
  // Keeps the other fields of the road's reply and replaces just its data. From the lessons'
  // reply, only the data survives.
  return { ...situation, data };
}

/** Loads the road. The flags that come with it are kept in the store. */
export const requestSituationHome = request('REQUEST_SITUATION_HOME', {
  send: afterSaves(fetchRoad),
  // The lessons aren't named here, so this shape doesn't vouch for `lessonTopicDetail`.
  shape: (v) => v.object({ lessonSituation: road(v) }),
  keep({ lessonSituation }) {
    // The flag is turned round: a signal of true gives false here, and a missing signal counts as
    // read.
    const isReadNewYear = !lessonSituation.is_show_year_end_review_signal;
    store.dispatch(updateStatusNewYearProfile({ data: { isReadNewYear } }));
    store.dispatch(saveSituation(lessonSituation));
    store.dispatch(saveLearningChoiceEntry(lessonSituation));
  },
});

export const requestTopicDetail = request('REQUEST_TOPIC_DETAIL', {
  send: afterSaves(({ topic_id }: { topic_id: Id }) => fetchLessons({ topic_id })),
  shape: (v) => v.object({ lessons: records(v) }),
  replaces: 'none',
});

export interface TopicSearch {
  category?: string;
  keyword?: string;
  isDelay?: boolean;
}

export interface TopicSearchReply {
  topics?: TopicRecord[];
  categories?: { name?: string }[];
}

export const requestSearchTopic = request('REQUEST_SEARCH_TOPIC', {
  // The cleaned `keyword` must follow `...data`, or the raw text would overwrite it.
  send: (data: TopicSearch) =>
    topicsApi.get<TopicSearchReply>('/communicate/topics/search', {
      ...data,
      keyword: encodeSpecialCharacter(plainText(data.keyword)),
      ...device(),
    }),
  // A reply without data is accepted too, and the search screen shows it as an empty result.
  shape: (v) => v.optional(v.object({ topics: topics(v), categories: records(v) })),
  afterPause: true,
});
