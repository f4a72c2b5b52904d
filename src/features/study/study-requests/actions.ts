import { createAction } from '@reduxjs/toolkit';

import type { GymHub } from '#/features/gym/gym/records';
import type { LessonSet, LessonSetDetail } from '#/features/gym/lesson-sets/records';
import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type { ConversationRecord, ConversationTurnData } from './conversation';
import type { IpaGuide } from './ipa-guide';
import type {
  LearnTypeOutline,
  LessonData,
  OfLesson,
  OfStep,
  OnBoardAnswer,
  SaveResultData,
  SpokenAnswer,
  SpokenCard,
  WeakCard,
} from './lesson';
import type { ExtendedLessonResult, LessonOutline, LessonLearnSummary } from './outline';
import type { LockState, SituationHomeReply, TopicLesson, TopicRecord } from './topics';
import type { ProduceVideoSummary } from './video-summary';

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

/** The road no longer scrolls to the lesson that was opened last. */
export const resetIndexFocusing = createAction('RESET_INDEX_FOCUSING');

// A lesson, from its outline to its summary.

export const requestOutLine = requestAction<OfLesson, LessonOutline>('REQUEST_OUT_LINE');
export const requestLessonDetail = requestAction<
  OfLesson & { learn_type?: LearnTypeOutline },
  LessonData
>('REQUEST_LESSON_DETAIL');
/** The learner has begun this lesson: the road offers to go on with it. */
export const updateLessonLearn = requestAction<OfLesson>('UPDATE_LESSON_LEARN');
export const requestSaveResult = requestAction<SaveResultData>('SAVE_RESULT');
export const requestSavePronounResult = requestAction<SpokenCard>('SAVE_RESULT_PRONOUN');
export const requestSavePronounQAResult = requestAction<SpokenAnswer>('SAVE_RESULT_PRONOUN_QA');
/** A newcomer's answer in their own words; the server comments on it. */
export const saveOnBoardAnswer = requestAction<
  OnBoardAnswer,
  { title?: string; description?: string } | undefined
>('SAVE_ONBOARD_ANSWER');
export const saveLessonDetailCompleteStatus = requestAction<OfStep>(
  'SAVE_LESSON_DETAIL_COMPLETE_STATUS',
);
export const pronunciationGuideIPA = requestAction<object, IpaGuide>('PRONUNCIATION_GUIDE_IPA');
export const requestWeakCard = requestAction<
  OfStep & { lesson_turn_play?: number },
  WeakCard | undefined
>('REQUEST_WEAK_CARD');
export const createConverstation = requestAction<OfStep, ConversationRecord>(
  'CREATE_CONVERSTATION',
);
export const getNextMessageConversation = requestAction<ConversationTurnData, ConversationRecord>(
  'NEXT_MESSAGE',
);
export const requestProduceVideoSummary = requestAction<
  OfStep & { conversation_id?: Id; is_onboard_lesson?: boolean },
  ProduceVideoSummary | undefined
>('REQUEST_PRODUCE_VIDEO_SUMMARY');
export const requestLessonResult = requestAction<OfLesson, LessonLearnSummary>(
  'REQUEST_LESSON_RESULT',
);
export const requestLessonExtendResult = requestAction<
  OfLesson & { turn_play?: number },
  ExtendedLessonResult | undefined
>('REQUEST_LESSON_EXTEND_RESULT');

// The Gym tab and its tools.

export const requestDataGym = requestAction<{ device_id?: string }, GymHub>('REQUEST_DATA_GYM');
export const requestLessonSuggest = requestAction<object>('REQUEST_LESSON_SUGGEST');
export const comboLockStatus = requestAction<object, { is_lock?: boolean }>(
  'REQUEST_COMBO_LOCK_STATUS',
);
/** One of the learner's lesson sets, or without an id the list of all. */
export const requestPersonalVocabBucket = requestAction<
  { bucket_id?: Id } | undefined,
  LessonSet[] | LessonSetDetail | undefined
>('REQUEST_PERSONAL_VOCAB_BUCKET');
export const requestPersonalVocabBucketAudio = requestAction<
  { sentence_id: Id },
  { audio?: string }
>('REQUEST_PERSONAL_VOCAB_BUCKET_AUDIO');
export const requestRemovePersonalVocabBucket = requestAction<{ bucket_id: Id }>(
  'REQUEST_REMOVE_PERSONAL_VOCAB_BUCKET',
);

export interface TranslateRequest {
  text: string;
  categories?: { type: 'LEVEL' | 'STYLE' | 'CONTEXT'; option?: string }[];
}

/** The choices that shape a translation: level, style and context, in this order. */
export interface TranslateCategory {
  name?: string;
  options?: string[];
}

export interface TranslateResult {
  text?: string;
  sentence_id?: Id;
}

export const requestDataTranslate = requestAction<object, { categories?: TranslateCategory[] }>(
  'REQUEST_DATA_TRANSLATE',
);
export const translateVi = requestAction<TranslateRequest, TranslateResult>('TRANSLATE_VI');
/** The voice of a translation. */
export const audioTranslate = requestAction<{ sentence_id: Id }, { url?: string } | undefined>(
  'AUDIO_TRANSLATE',
);
