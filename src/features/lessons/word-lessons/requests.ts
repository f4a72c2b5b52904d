import type { LearnType } from '#/constants/server-codes';
import {
  exerciseShape,
  getLesson,
  LESSON_PATH,
  lessonShape,
  type LearnedKind,
  type LessonRequest,
} from '#/features/lessons/lesson-base/requests';
import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { ApiResponse } from '#/services/http/types';
import { isSuccess } from '#/store/answer';
import { asTold } from '#/store/newest-choice';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

import type { LearnExercise } from './exercise';

/** A lesson that was requested without `api_version`. Its exercises have only one form each. */
export interface LearnPhraseLesson {
  data_detail?: LearnExercise[][];
  turn_play?: number;
}

/** A lesson, merged with the learner's answer mode. */
export interface LearnWordLesson {
  /** A list of words. Each word is a list of exercises, and each exercise a list of its forms. */
  data_detail?: LearnExercise[][][];
  turn_play?: number;
  current_learn_mode?: 'SPEAKING' | 'TYPING';
  mode_index?: 0 | 1;
}

const ANSWER_MODE_PATH = '/learnfeed/learn_mode';

/** Loads a lesson and the learner's answer mode. Fails if either of them can't be loaded. */
async function getWordLesson(data: LessonRequest): Promise<ApiResponse<LearnWordLesson>> {
  const asked = { ...data, ...guestDevice() };
  const [lesson, mode] = await Promise.all([
    api.get<LearnWordLesson>(LESSON_PATH, asked),
    api.get<Partial<LearnWordLesson>>(ANSWER_MODE_PATH, asked),
  ]);
  if (!isSuccess(lesson)) return lesson;
  if (!isSuccess(mode)) throw lesson;
  return { ...lesson, data: { ...lesson.data, ...mode.data } };
}

export const requestDataLearnWord = request('REQUEST_DATA_LEARN_WORD', {
  send: getWordLesson,
  tellsOf: 'answer mode',
  // Each exercise is a list of its forms.
  shape: lessonShape((v) => v.array(exerciseShape(v))),
  replaces: 'none',
});

export const requestDataLearning = request('REQUEST_DATA_LEARNING', {
  send: getLesson<LearnPhraseLesson>,
  shape: lessonShape(),
});

/** Loads the words and phrases that are due for review. */
export const requestPracticeLevel = request('REQUEST_PRACTICE_LEVEL', {
  send: afterSaves(
    asTold('remembered words', (data: object) =>
      api.get<LearnWordLesson>('/learnfeed/level/practice', {
        ...data,
        api_version: 'v3',
        ...guestDevice(),
      }),
    ),
  ),
  shape: lessonShape(),
});

/** Switches the learner's answer mode on the server, from speaking to typing or back. */
export const updatePracticeTyping = request('UPDATE_PRACTICE_TYPING', {
  send: () => api.put(ANSWER_MODE_PATH, guestDevice()),
  changes: 'answer mode',
  replaces: 'none',
});

interface Practice {
  word_id?: Id;
  score: number;
  level_mission_user_id: Id;
  turn_play?: number;
  /**
   * Whether a word or a phrase was practised. Steps send their `type` prop, which can also be a mission's
   * code, such as "hoc_tu".
   */
  type_learn?: LearnedKind | LearnType;
  is_correct_answer?: boolean;
}

export const saveResultPracticeWord = progressRequest(
  'SAVE_RESULT_PRACTICE_WORD',
  (data: Practice) =>
    api.put('/learnfeed/level/save-practice-deepl', {
      ...data,
      api_version: 'v3',
      ...guestDevice(),
    }),
);
