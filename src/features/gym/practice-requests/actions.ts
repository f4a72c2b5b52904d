import type { LearnedKind } from '#/features/course/learn-feed/learning/actions';
import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type { PracticeDetail } from './exercises';

/** A situation that the learner goes over again. */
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

/** One way to go over a topic. */
export interface PracticeType {
  type?: 'CONVERSATION' | 'EXERCISE';
  title?: string;
  description?: string;
  icon?: string;
  /** To be preselected. */
  is_current_type?: boolean;
}

export interface PracticeTopicDetail {
  current_topic?: PracticeTopic;
  /** With tags. */
  question?: string;
  practice_types?: PracticeType[];
  button_text?: string;
  /** "B": the list can be chosen from, and grows. */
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
  /** The first one counts. */
  buttons?: { type?: 'CONVERSATION_FLOW' | 'END_FLOW' | 'NEXT_TOPIC'; button_text?: string }[];
}

/** Without a topic, the learner's current one. */
export const requestDetailPractice = requestAction<
  { topic_id?: Id },
  PracticeTopicDetail | undefined
>('REQUEST_DETAIL_PRACTICE');
export const requestPracticeExercise = requestAction<
  { topic_id: Id; type: 1 },
  PracticeExerciseSet | undefined
>('PRACTICE_EXERCISE');
/** The worker sends it once more when it fails, and then tells the learner. */
export const submitPractice = requestAction<{ practice_detail_id?: Id; turn_play?: number }>(
  'PRACTICE_EXERCISE_SUBMIT',
);
export const requestExerciseSummary = requestAction<
  { topic_id?: Id; turn_play?: number },
  PracticeExerciseSummary | undefined
>('EXERCISE_SUMMARY');

export const requestPracticeList = requestAction<object, PracticeTopicList | undefined>(
  'PRACTICE_LIST',
);
/** Goes along with the typing. */
export const requestPracticeListSearch = requestAction<
  { keyword: string },
  PracticeSearchResult | undefined
>('PRACTICE_LIST_SEARCH');
export const addTopicPractice = requestAction<{ topic_id?: Id }>('ADD_TOPIC_PRACTICE');

/** The learner knows the word: it is not to come back. */
export const requestSkipWord = requestAction<{
  word_id?: Id;
  practice_status: 'MEMORIZED';
  learn_type: LearnedKind;
}>('SKIP_WORD');
