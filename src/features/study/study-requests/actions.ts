import { createAction } from '@reduxjs/toolkit';

import type { RouteName } from '#/constants/route-names';
import type { GymHub, StoryDetail, StoryPage } from '#/features/gym/gym/records';
import type { LessonSet, LessonSetDetail } from '#/features/gym/lesson-sets/records';
import { fieldAction } from '#/store/fields';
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
import type { GymState } from './slice';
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

/** Which ways into further lessons the road offers. */
export const saveSituation = createAction<{ is_show_learning_energy_entry?: boolean }>(
  'GET_DETAIL_TOPIC',
);
export const saveLearningChoiceEntry = createAction<{ is_show_learning_by_choice_entry?: boolean }>(
  'GET_LEARNING_CHOICE_ENTRY',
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

export const updateStatusLearningTrail = fieldAction<GymState, 'is_learning_trail'>(
  'UPDATE_STATUS_LEARNING_TRAIL',
);
export const saveFeedbackData = fieldAction<GymState, 'feedback_data'>('SAVE_FEEDBACK');

export const updateScreenLearning = createAction<{ data: { screenLearning: RouteName | null } }>(
  'UPDATE_SCREEN_LEARNING',
);
export const clearScreenLearning = createAction('CLEAR_SCREEN_LEARNING');

// The Gym tab and its tools.

export const requestDataGym = requestAction<{ device_id?: string }, GymHub>('REQUEST_DATA_GYM');
export const requestLessonSuggest = requestAction<object>('REQUEST_LESSON_SUGGEST');
export const comboLockStatus = requestAction<object, { is_lock?: boolean }>(
  'REQUEST_COMBO_LOCK_STATUS',
);
export const updateComboLockStatus = fieldAction<GymState, 'combo_lock_status'>(
  'UPDATE_COMBO_LOCK_STATUS',
);

/** `page` is the id of the last story that is shown already. */
export const requestGetListStory = requestAction<{ page?: Id }, StoryPage>('GET_LIST_STORY');
export const requestGetDetailStory = requestAction<{ id: Id }, StoryDetail | undefined>(
  'GET_DETAIL_STORY',
);
export const likeStory = requestAction<
  { story_id: Id; device_id?: string },
  { current_favorite_point?: number; current_favorite_status?: boolean }
>('LIKE_STORY');
export const initStory = createAction('INIT_STORY');
export const loadMoreUpdate = createAction<StoryPage>('LOAD_MORE_UPDATE_STORY');
export const updateLikeStory = createAction<{
  story_id: Id;
  data?: { current_favorite_point?: number };
}>('UPDATE_LIKE_STORY');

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
