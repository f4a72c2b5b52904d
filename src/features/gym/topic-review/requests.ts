import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { earning } from '#/store/saves/earning';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';
import { plainText } from '#/utils/texts';

import type { PracticeDetail } from './exercises/exercise';

/** A topic of the road that the learner can review. */
export interface PracticeTopic {
  topic_id?: Id;
  title?: string;
  topic_name?: string;
  topic_thumbnail?: string;
  is_done?: boolean;
}

export interface PracticeTopicList {
  title?: string;
  description?: string;
  topics?: PracticeTopic[];
  is_show_add_topic_button?: boolean;
  add_topic_tooltip?: { text?: string };
}

export interface PracticeSearchResult {
  communicate_topic?: PracticeTopic[];
}

/** One way to review a topic. */
export interface PracticeType {
  type?: 'CONVERSATION' | 'EXERCISE';
  title?: string;
  description?: string;
  icon?: string;
  /** Whether this way is selected until the learner chooses another. */
  is_current_type?: boolean;
}

export interface PracticeTopicDetail {
  current_topic?: PracticeTopic;
  /** Contains markup, such as `<b>`. */
  question?: string;
  practice_types?: PracticeType[];
  button_text?: string;
  /** In group "B" of an experiment, the learner can choose from the list of topics and add others to it. */
  flexible_practice_ab_type?: string;
}

export interface PracticeExerciseSet {
  practice_details?: PracticeDetail[];
  turn_play?: number;
}

export interface PracticeExerciseSummary {
  activity_score?: number;
  bonus_score?: number;
  motivation?: { header?: string; description?: string };
  /** Only the first one is shown. */
  buttons?: { type?: 'CONVERSATION_FLOW' | 'END_FLOW' | 'NEXT_TOPIC'; button_text?: string }[];
}

const withList =
  (name: string): Shape =>
  (v) =>
    v.optional(v.object({ [name]: v.optional(v.array(v.object({}))) }));

/** Fetches a topic and the ways to review it. Without a `topic_id`, the server picks the topic. */
export const requestDetailPractice = request('REQUEST_DETAIL_PRACTICE', {
  send: (data: { topic_id?: Id }) =>
    api.get<PracticeTopicDetail | undefined>('communicate/practice_structure/current_topic', data),
  shape: withList('practice_types'),
});

export const requestPracticeExercise = request('PRACTICE_EXERCISE', {
  send: (data: { topic_id: Id; type: 1 }) =>
    api.get<PracticeExerciseSet | undefined>('communicate/practice_structure/exercise', data),
  shape: withList('practice_details'),
});

export const submitPractice = progressRequest(
  'PRACTICE_EXERCISE_SUBMIT',
  (data: { practice_detail_id?: Id; turn_play?: number }) =>
    api.post('communicate/practice_structure/exercise_result', data),
);

export const requestExerciseSummary = request('EXERCISE_SUMMARY', {
  send: earning('SAVE_REVIEW_POINTS', (data: { topic_id?: Id; turn_play?: number }) =>
    api.get<PracticeExerciseSummary | undefined>(
      'communicate/practice_structure/exercise_summary',
      data,
    ),
  ),
  shape: withList('buttons'),
});

export const requestPracticeList = request('PRACTICE_LIST', {
  tellsOf: 'topics to review',
  send: afterSaves(() =>
    api.get<PracticeTopicList | undefined>('communicate/practice_structure/topics'),
  ),
  shape: withList('topics'),
});

export const requestPracticeListSearch = request('PRACTICE_LIST_SEARCH', {
  tellsOf: 'topics to review',
  send: ({ keyword }: { keyword: string }) =>
    api.get<PracticeSearchResult | undefined>('communicate/practice_structure/topics/search', {
      keyword: plainText(keyword),
    }),
  shape: withList('communicate_topic'),
  afterPause: true,
});

export const addTopicPractice = request('ADD_TOPIC_PRACTICE', {
  isChange: true,
  changes: 'topics to review',
  send: ({ topic_id }: { topic_id?: Id }) =>
    api.post('communicate/practice_structure/add_topic', { ...device(), topic_id }),
});
