/*
 * Maps lesson, practice and road requests to HTTP calls, which the saga worker runs by passing
 * these functions to its wrappers. The `get` and `put` factories bind a path, and optionally fixed
 * fields, and return a function that takes the caller's data. The entries differ in who names the
 * device: the factories add the guest's device fields, some entries send the device id for
 * everybody, and others send just what the caller passes. Device facts are read at call time, not
 * when the module loads.
 */
import type { LessonSetChoice } from '#/features/gym/lesson-sets/records';
import type { SuggestedWord } from '#/features/study/study-requests/conversation';
import type { TopicSummary } from '#/features/study/study-requests/outline';
import type { AITopicListReply, SituationOutline } from '#/features/talks/ai-requests/situations';
import { attributionFields } from '#/services/attribution';
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api, apiKeepingNulls, type Params } from '#/services/http/client';
import type { Id } from '#/utils/id';

import type {
  LearnPhraseLesson,
  LearnWordLesson,
  RoadReply,
  SwapReply,
  TopicPage,
  VocabOutline,
} from './actions';

/**
 * Some paths serve several requests. `REQUEST_DATA_LEARNING` is behind both kinds of lesson and
 * `createPhrase`, and `GET_LIST_TOPICS` is also the prefix for the outline of a single situation,
 * so changing either affects more than one entry.
 */
const endPoints = {
  REQUEST_DATA_LEARNING: '/learnfeed/level/learn-or-practice',
  SUBMIT_SPEAK_NEW_WORD: '/learnfeed/level/save-learning-deepl',
  REQUEST_RESULT_LEARN: '/learnfeed/level/learn-or-practice-level-summary',
  RESET_WORD_STATISTIC: '/learnfeed/level/reset-deepl-status',
  SAVE_RISE: '/learnfeed/level/save-practice-deepl',
  REQUEST_DATA_LISTEN: '/learnfeed/level/learn-extend',
  PRACTICE_LEVEL: '/learnfeed/level/practice',
  STATUS_TYPING: '/learnfeed/learn_mode',
  CERTIFICATE: '/learnfeed/certificate',
  UPDATE_LEARN: '/learnfeed/level/change-practice-deepl-status',
  REQUEST_BRANCHES: 'learnfeed/branches',
  REQUEST_SWAP_BRANCH: 'learnfeed/branch',
  UPDATE_SITUATION: 'learnfeed/situation',
  SITUATION_SUMMARY: 'learnfeed/situation_summary',
  REQUEST_VOCAB_OUTLINE: 'learnfeed/level/vocab_outline',
  GET_LIST_TOPICS: 'ai_conversation/topics',
  REGISTER_PROGRAM: 'ai_conversation/join_program',
  SUGGEST_PRACTICE_WORD: 'communicate/suggest_practice_word',
  GET_LIST_WORD: 'personal_vocab_bucket/buckets_popup',
} as const;

/** Most requests: the caller's fields, and a guest's device. */
const get =
  <Reply = Record<string, unknown>>(path: string, fields?: Params) =>
  (data: Params = {}) =>
    api.get<Reply>(path, { ...data, ...fields, ...guestDevice() });

/** In these lists the place tells what a text is, so a null keeps its own. */
const lessonApi = apiKeepingNulls(
  'text_1_screen_3.*',
  'text_2_screen_3.*',
  'fun_title.*',
  'fun_content.*',
);

/**
 * Asks the same path as `requestDataLearnWord`, but through the client that keeps nulls. With the
 * plain client, a text's position in the listed arrays could shift.
 */
const getLesson = <Reply>(data: Params = {}) =>
  lessonApi.get<Reply>(endPoints.REQUEST_DATA_LEARNING, { ...data, ...guestDevice() });

/**
 * The spread order sets the precedence: bound fields override the caller's. With `api_version:
 * 'v3'` bound, a caller that passes `api_version: 'v2'` still sends `v3`.
 */
const put =
  <Reply = unknown>(path: string, fields?: Params) =>
  (data: Params = {}) =>
    api.put<Reply>(path, { ...data, ...fields, ...guestDevice() });

/**
 * A function rather than a constant, so that the id is read anew for each request. In
 * `requestBranches` it is spread after the caller's data, so it wins over a `device_id` passed in.
 */
const device = () => ({ device_id: GlobalVariable.deviceId });

/** The requests of every lesson. */
export const learnFeedEndPoints = {
  requestDataLearning: getLesson<LearnPhraseLesson>,
  requestDataLearnWord: get<LearnWordLesson>(endPoints.REQUEST_DATA_LEARNING),
  createPhrase: getLesson<Record<string, unknown>>,
  requestDataListen: get(endPoints.REQUEST_DATA_LISTEN),
  requestPracticeLevel: get<LearnWordLesson>(endPoints.PRACTICE_LEVEL, { api_version: 'v3' }),
  requestPracticeTyping: get(endPoints.STATUS_TYPING),
  updatePracticeTyping: put(endPoints.STATUS_TYPING),

  /** Callers name the device themselves. */
  submitSpeakNewWord: (data: Params) => api.post(endPoints.SUBMIT_SPEAK_NEW_WORD, data),
  saveResultPracticeWord: put(endPoints.SAVE_RISE, { api_version: 'v3' }),
  updateLearn: put(endPoints.UPDATE_LEARN),
  requestResetWord: put(endPoints.RESET_WORD_STATISTIC),
  requestResultLearn: get<unknown>(endPoints.REQUEST_RESULT_LEARN),
  getCertificate: get(endPoints.CERTIFICATE),

  /** The server also learns where the install came from. */
  requestBranches: async (data: Params) =>
    api.get<RoadReply | undefined>(endPoints.REQUEST_BRANCHES, {
      ...data,
      ...device(),
      ...(await attributionFields()),
    }),
  requestSwapBranch: put<SwapReply | undefined>(endPoints.REQUEST_SWAP_BRANCH),
  updateSituation: put(endPoints.UPDATE_SITUATION),
  requestSituationSummary: get<TopicSummary>(endPoints.SITUATION_SUMMARY),

  requestVocabOutline: get<VocabOutline | undefined>(endPoints.REQUEST_VOCAB_OUTLINE),
  requestPopupWord: get<LessonSetChoice[] | undefined>(endPoints.GET_LIST_WORD),

  // The default applies only if `device_id` is undefined; a null from the caller stays null. Only
  // the two named fields are sent, whatever else the caller's object holds.
  requestListTopicsAI: ({ page, device_id = GlobalVariable.deviceId }: TopicPage) =>
    api.get<AITopicListReply>(endPoints.GET_LIST_TOPICS, { page, device_id }),
  // The id becomes a path segment, so it is encoded: `a/b` gives `ai_conversation/topics/a%2Fb`
  // and not one more level.
  requestSituationOutLine: ({ id }: { id: Id }) =>
    api.get<SituationOutline>(`${endPoints.GET_LIST_TOPICS}/${encodeURIComponent(id)}`, device()),
  // Adds no device fields, so a caller that needs them has to pass them.
  requestJoinProgram: (data?: Params) => api.get(endPoints.REGISTER_PROGRAM, data),
  requestSuggestWord: (data: Params) =>
    api.get<SuggestedWord | undefined>(endPoints.SUGGEST_PRACTICE_WORD, data),
};
