import { createAction } from '@reduxjs/toolkit';

import type { LearnType } from '#/constants/server-codes';
import type { LessonSetChoice } from '#/features/gym/lesson-sets/records';
import type { LearnExercise } from '#/features/lessons/word-lessons/exercise';
import type { TopicSummary } from '#/features/study/study-requests/outline';
import type { AITopicListReply, SituationOutline } from '#/features/talks/ai-requests/situations';
import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type { RoadType } from '../store/road';

export type LearnedKind = 'WORD' | 'PHRASE' | 'STRUCTURE';

/** A first run, or another one. */
export type RunKind = 'HOC_MOI' | 'HOC_LAI';

export interface LessonRequest {
  level_id?: Id;
  type_learn: LearnedKind;
  release_version?: string;
  /** Absent, the exercises come in groups, as phrase lessons want them. */
  api_version?: 'v3';
}

export interface ResultRequest {
  turn_play?: number;
  /** Absent after the lesson of a learning plan. */
  type_learn?: LearnedKind;
  consecutive_correct_answers: number;
  /** Absent in a review. */
  level_id?: Id;
  leaderboard_activity_learn_type?: RunKind;
}

/** What the lesson's screens make of its replies is theirs. */
type Content = Record<string, unknown>;

/** A lesson that was asked for without `api_version`: its exercises have one form each. */
export interface LearnPhraseLesson {
  data_detail?: LearnExercise[][];
  turn_play?: number;
}

/** The lesson with, laid over it, how the learner answers. */
export interface LearnWordLesson {
  /** Words, each a list of exercises, each a list of its forms. */
  data_detail?: LearnExercise[][][];
  turn_play?: number;
  current_learn_mode?: 'SPEAKING' | 'TYPING';
  mode_index?: 0 | 1;
}

/** One of the roads that a learner can take. */
export interface Branch {
  branch_id: number;
  branch_type: RoadType;
  name?: string;
  description?: string;
  thumbnail?: string;
  total_level?: number;
  completed_level?: number;
  /** False before the first lesson of the road. */
  is_continue?: boolean;
}

export interface RoadReply {
  branches?: Branch[];
  cur_branch_id?: number;
  is_use_socket?: boolean;
  is_use_asr_offline?: boolean;
}

/** The road that the learner is on from now on. */
export interface SwapReply {
  current_branch_type?: RoadType;
}

export const requestDataLearning = requestAction<LessonRequest, LearnPhraseLesson>(
  'REQUEST_DATA_LEARNING',
);
export const requestDataLearnWord = requestAction<LessonRequest, LearnWordLesson>(
  'REQUEST_DATA_LEARN_WORD',
);
export const createPhrase = requestAction<LessonRequest, Content>('CREATE_PHRASE');
export const requestPracticeLevel = requestAction<object, LearnWordLesson>(
  'REQUEST_PRACTICE_LEVEL',
);

export const requestResultWord = requestAction<ResultRequest, unknown>('REQUEST_RESULT_LEARN');
export const requestResultStruct = requestAction<ResultRequest, unknown>('REQUEST_RESULT_STRUCT');

export const saveResultPracticeWord = requestAction<{
  word_id?: Id;
  score: number;
  level_mission_user_id: Id;
  turn_play?: number;
  /** Some steps name the mission's code in place of the kind. */
  type_learn?: LearnedKind | LearnType;
  is_correct_answer?: boolean;
}>('SAVE_RESULT_PRACTICE_WORD');
/** The worker sends it once more when it fails, and then tells the learner. */
export const submitSpeakNewWord = requestAction<{
  word_id?: Id;
  level_mission_user_id: Id;
  device_id?: string;
  turn_play: number;
  type_learn: LearnedKind;
}>('SUBMIT_SPEAK_NEW_WORD');
/** Sent again and told of like `submitSpeakNewWord`. */
export const updateLearnAction = requestAction<{
  word_id?: Id;
  /** Skips a word that is known, or learns it again. */
  practice_status: 'MEMORIZED' | 'NEW_LEARN';
  learn_type: 'WORD';
  device_id?: string;
}>('UPDATE_LEARN_ACTION');
/** The server turns speaking into typing, and back. */
export const updatePracticeTyping = createAction('UPDATE_PRACTICE_TYPING');

export const getCertificate = requestAction<{ level_id?: Id | null; mission_id?: Id }, Content>(
  'GET_CERTIFICATE',
);

export const requestBranches = requestAction<object, RoadReply | undefined>('REQUEST_BRANCHES');
export const updateBranches = createAction<{ branches?: Branch[]; isUseSocket?: unknown }>(
  'UPDATE_BRANCHES',
);
export const requestSwapBranch = requestAction<{ branch_id?: number }, SwapReply | undefined>(
  'REQUEST_SWAP_BRANCH',
);
export const updateSituation = requestAction<{ situation_id: Id }>('UPDATE_SITUATION');
export const requestSituationSummary = requestAction<{ situation_id?: Id }, TopicSummary>(
  'GET_SITUATION_SUMMARY',
);

export interface VocabOutlineWord {
  word_id?: Id;
  word?: string;
  meaning?: string;
  audio?: string;
  /** How well it is remembered. */
  status?: string;
}

/** The words of a level. */
export interface VocabOutline {
  name?: string;
  vocabs?: VocabOutlineWord[];
  /** The lesson has been begun before. */
  is_continue?: boolean;
}

export const requestVocabOutline = requestAction<{ level_id: Id }, VocabOutline | undefined>(
  'REQUEST_VOCAB_OUTLINE',
);
/** The learner's lesson sets, and which of them hold the sentence. */
export const requestPopupWord = requestAction<
  { sentence: string; action: string },
  LessonSetChoice[] | undefined
>('GET_POPUP_WORD');

export interface TopicPage {
  page: number;
  /** This device when absent. */
  device_id?: string;
}

export const requestListTopicAI = requestAction<TopicPage, AITopicListReply>(
  'REQUEST_LIST_TOPIC_AI',
);
export const requestSituationOutline = requestAction<{ id: Id }, SituationOutline>(
  'REQUEST_SITUATION_OUTLINE',
);
