/*
 * Turns a study or gym request into one HTTP call: the method picks a path from `endPoints`, adds
 * what the server wants to know about the device, and hands back the client's promise with the
 * type the reply should have. Nothing here catches an error or checks a reply, so both are left to
 * the caller. The calls share no state except `GlobalVariable.router_button_discovery`, which
 * `requestSituation` uses up. Replies that carry topics go through `topicsApi`, the others through
 * `api`.
 */
import type { GymHub } from '#/features/gym/gym/records';
import type { LessonSet, LessonSetDetail } from '#/features/gym/lesson-sets/records';
import { appVersion } from '#/platform/device';
import { device, guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api, apiKeepingNulls } from '#/services/http/client';
import { under } from '#/services/http/paths';
import type { Id } from '#/utils/id';

import type {
  TopicSearch,
  TopicSearchReply,
  TranslateCategory,
  TranslateRequest,
  TranslateResult,
} from './actions';
import type { ConversationRecord, ConversationTurnData } from './conversation';
import type { IpaGuide } from './ipa-guide';
import type {
  LessonData,
  OfLesson,
  OfStep,
  SaveResultData,
  SpokenAnswer,
  SpokenCard,
  WeakCard,
} from './lesson';
import type { ExtendedLessonResult, LessonOutline, LessonLearnSummary } from './outline';
import type { LockState, SituationHomeReply, TopicLesson } from './topics';
import type { ProduceVideoSummary } from './video-summary';

/**
 * The client puts its own prefix in front: in the tests the path of the vocabulary buckets goes
 * out as /kivo/api/v1/personal_vocab_bucket/buckets. One path may serve two methods, as
 * `TRANSLATE_VIET_ANH` does, so a change here can reach further than its key suggests.
 */
const endPoints = {
  REQUEST_SITUATION: 'communicate/topics',
  REQUEST_TOPIC_DETAIL: 'communicate/lessons',
  REQUEST_LOCK_STATE: 'communicate/practice_lesson_lock_state',
  REQUEST_SEARCH: '/communicate/topics/search',
  SAVE_POPUP: 'communicate/save_popup',

  REQUEST_OUT_LINE: '/communicate/lesson_outline',
  REQUEST_LESSON_DETAIL: 'communicate/lesson_detail_data',
  UPDATE_CURRENT_LESSON: 'communicate/update_current_learn_lesson',
  SAVE_RESULT: 'communicate/save_lesson_detail_complete',
  SAVE_RESULT_PRONOUN: 'communicate/save_learning_card_result',
  SAVE_RESULT_PRONOUN_QA: 'communicate/learn_lesson_detail_response_speech',
  SAVE_LESSON_DETAIL_COMPLETE_STATUS: 'communicate/lesson_detail_complete_status',
  SAVE_ONBOARD_ANSWER: 'communicate/save_onboard_sentence',
  REQUEST_PRONUNCIATION_GUIDE_IPA: 'learnext/api/v1/kivo-open/pronunciation/ipa_guide',
  REQUEST_WEAK_CARD: 'communicate/weak_card_detail',
  REQUEST_CREATE_CONVERSATION: 'communicate/init_conversation',
  REQUEST_NEXT_MESSAGE: 'communicate/conversation_response_speech',
  REQUEST_PRODUCE_VIDEO_SUMMARY: 'communicate/video_produce_summary',
  REQUEST_LESSON_RESULT: 'communicate/lesson_learn_summary',
  REQUEST_LESSON_EXTEND_RESULT: 'communicate/extend_phrase_summary',

  REQUEST_DATA_GYM: 'gym/course',
  REQUEST_LESSON_SUGGEST: 'communicate/suggest_lesson',
  COMBO_LOCK_STATUS: 'gym/course/combo_lock_status',
  REQUEST_PERSONAL_VOCAB_BUCKET: 'personal_vocab_bucket/buckets',
  REQUEST_PERSONAL_VOCAB_BUCKET_AUDIO: 'personal_vocab_bucket/sentence_audio',
  REQUEST_REMOVE_PERSONAL_VOCAB_BUCKET: 'personal_vocab_bucket/remove_bucket',
  TRANSLATE_VIET_ANH: 'translate/vi_en',
  AUDIO_TRANSLATE: 'translate/audio_en',

  LEARNING_ENERGY: 'learning_energy/plans',
  SUMMARY_LEARNING_ENERGY: 'learning_energy/summary',
  CHANGE_LEARNING_PLAN: 'learning_energy/switch_plan',
} as const;

/** A topic's progress has a place for each lesson, also for one of which nothing is known. */
const topicsApi = apiKeepingNulls('progress.*');

/** The server reads these as patterns unless they come encoded, once more than an address wants. */
const asPlainText = (keyword = '') =>
  keyword.replace(/[_[\]%]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);

/**
 * The order of the spreads decides who wins when a field is named twice: the last one does. With
 * `...data, ...device()` the device's facts replace what the caller passed under the same name.
 * Keep the order when you add a field.
 */
export const gymEndPoints = {
  /** A tapped push may have named a place on the road: that is sent once. */
  requestSituation(data: object) {
    // The value has to be read before the next line clears it. It is cleared before the request
    // goes out, not when the reply comes, so a second call in the meantime finds null, and a
    // failed request doesn't bring the value back.
    const { router_button_discovery } = GlobalVariable;
    GlobalVariable.router_button_discovery = null;
    // The place comes last, so that a field of the same name in `data` can't replace it.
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

  // The encoded keyword must stand after `...data`, or the raw one would be sent. For "50%_" it is
  // "50%25%5F": the percent sign is 25 in hexadecimal and the underscore 5F. The replacement runs
  // over the text once, so the percent signs that it writes are not encoded again.
  requestSearchTopic: (data: TopicSearch) =>
    topicsApi.get<TopicSearchReply>(endPoints.REQUEST_SEARCH, {
      ...data,
      keyword: asPlainText(data.keyword),
      ...device(),
    }),

  /** The learner has seen a popup of this type, or wants no more of them. */
  savePopup: (popup_type: string) =>
    api.post(endPoints.SAVE_POPUP, { popup_type, ...guestDevice() }),

  requestOutLine: (data: OfLesson) =>
    api.get<LessonOutline>(endPoints.REQUEST_OUT_LINE, { ...data, ...device() }),

  // Only the two named fields are taken from the argument, so anything else that a caller passes
  // along stays behind.
  requestLessonDetail: ({ lesson_id, learn_type }: OfLesson & { learn_type?: string }) =>
    api.get<LessonData>(endPoints.REQUEST_LESSON_DETAIL, { ...device(), lesson_id, learn_type }),

  updateCurrentLesson: ({ lesson_id }: OfLesson) =>
    api.put(endPoints.UPDATE_CURRENT_LESSON, { lesson_id, ...device() }),

  // No device facts are added here; a caller that wants `device_id` in the body has to put it into
  // `data`. The same goes for `requestSavePronounResult`.
  requestSaveResult: (data: SaveResultData) => api.post(endPoints.SAVE_RESULT, { ...data }),

  requestSavePronounResult: (data: SpokenCard) => api.post(endPoints.SAVE_RESULT_PRONOUN, data),

  // Here the answer's own fields come last, so they win over the device's, the other way round
  // from most methods here.
  requestSavePronounQAResult: (data: SpokenAnswer) =>
    api.post(endPoints.SAVE_RESULT_PRONOUN_QA, { ...device(), ...data }),

  // `guestDevice()` names the device only while nobody is signed in, as the test of `savePopup`
  // shows; `device()` is used where that difference plays no part.
  saveLessonDetailCompleteStatus: ({ lesson_detail_id }: OfStep) =>
    api.get(endPoints.SAVE_LESSON_DETAIL_COMPLETE_STATUS, { ...guestDevice(), lesson_detail_id }),

  saveOnBoard: (data: object) =>
    api.post<{ title?: string; description?: string }>(endPoints.SAVE_ONBOARD_ANSWER, {
      ...data,
      ...guestDevice(),
    }),

  requestPronunciationGuideIPA: () =>
    api.authGetLearn<IpaGuide>(endPoints.REQUEST_PRONUNCIATION_GUIDE_IPA, device()),

  requestWeakCard: (data: object) =>
    api.get<WeakCard>(endPoints.REQUEST_WEAK_CARD, { ...data, ...device() }),

  requestCreateConversation: ({ lesson_detail_id }: OfStep) =>
    api.get<ConversationRecord>(endPoints.REQUEST_CREATE_CONVERSATION, {
      ...device(),
      lesson_detail_id,
    }),

  // The turn is sent just as the caller built it, without device facts.
  requestNextMessage: (data: ConversationTurnData) =>
    api.post<ConversationRecord>(endPoints.REQUEST_NEXT_MESSAGE, data),

  // False becomes undefined, so the flag is either true or has no value; the server is never sent
  // an explicit false.
  requestProduceVideoSummary: ({
    conversation_id,
    lesson_detail_id,
    is_onboard_lesson,
  }: OfStep & { conversation_id?: Id; is_onboard_lesson?: boolean }) =>
    api.get<ProduceVideoSummary>(endPoints.REQUEST_PRODUCE_VIDEO_SUMMARY, {
      conversation_id,
      lesson_detail_id,
      ...guestDevice(),
      is_onboard_lesson: is_onboard_lesson || undefined,
    }),

  requestLessonResult: ({ lesson_id }: OfLesson) =>
    api.get<LessonLearnSummary>(endPoints.REQUEST_LESSON_RESULT, { lesson_id, ...device() }),

  requestLessonExtendResult: ({ lesson_id, turn_play }: OfLesson & { turn_play?: number }) =>
    api.get<ExtendedLessonResult>(endPoints.REQUEST_LESSON_EXTEND_RESULT, {
      lesson_id,
      ...device(),
      turn_play,
    }),

  requestDataGym: () => api.get<GymHub>(endPoints.REQUEST_DATA_GYM, device()),

  requestLessonSuggest: () => api.get(endPoints.REQUEST_LESSON_SUGGEST, device()),

  requestComboLockStatus: (data: object) =>
    api.get<{ is_lock?: boolean }>(endPoints.COMBO_LOCK_STATUS, { ...data, ...device() }),

  // The default lets a caller leave the argument out, but it covers only undefined, not null.
  // Without an id, or with a falsy one such as 0, the path is that of the whole list. With an id,
  // `under` adds it as a single encoded segment: "a/b" ends in "buckets/a%2Fb". The reply is an
  // array in the first case and one set in the second, so the caller has to tell them apart.
  requestPersonalVocabBucket(data: { bucket_id?: Id } = {}) {
    const all = endPoints.REQUEST_PERSONAL_VOCAB_BUCKET;
    return api.get<LessonSet[] | LessonSetDetail | undefined>(
      data.bucket_id ? under(all, data.bucket_id) : all,
      { ...data, ...device() },
    );
  },

  requestPersonalVocabBucketAudio: (data: { sentence_id: Id }) =>
    api.get<{ audio?: string }>(endPoints.REQUEST_PERSONAL_VOCAB_BUCKET_AUDIO, {
      ...data,
      ...device(),
    }),

  requestRemovePersonalVocabBucket: (data: { bucket_id: Id }) =>
    api.post(endPoints.REQUEST_REMOVE_PERSONAL_VOCAB_BUCKET, { ...data, ...device() }),

  // Shares its path with `requestTranslate`: a GET fetches the categories to choose from, a POST
  // translates the text.
  requestDataTranslate: (data: object) =>
    api.get<{ categories?: TranslateCategory[] }>(endPoints.TRANSLATE_VIET_ANH, {
      ...data,
      ...device(),
    }),

  requestTranslate: (data: TranslateRequest) =>
    api.post<TranslateResult>(endPoints.TRANSLATE_VIET_ANH, {
      ...data,
      ...device(),
    }),

  requestAudioTranslate: (data: { sentence_id: Id }) =>
    api.get<{ url?: string } | undefined>(endPoints.AUDIO_TRANSLATE, { ...data, ...device() }),

  requestLearningEnergy: () => api.get(endPoints.LEARNING_ENERGY),

  requestSummaryLearningEnergy: () => api.get(endPoints.SUMMARY_LEARNING_ENERGY),

  // The app's version is added by hand under the name `app_v`, after the device's facts, so it
  // holds whatever they contain.
  requestChangeLearningPlan: (data: { learning_mode: string }) =>
    api.put(endPoints.CHANGE_LEARNING_PLAN, { ...data, ...device(), app_v: appVersion }),
};
