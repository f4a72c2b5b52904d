import { guestDevice } from '#/services/device-facts';
import { api, apiKeepingNulls } from '#/services/http/client';
import type { Shape } from '#/store/reply-shape';
import { earning } from '#/store/saves/earning';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

export type LearnedKind = 'WORD' | 'PHRASE' | 'STRUCTURE';

/** Whether a lesson is learned for the first time or again. */
type RunKind = 'HOC_MOI' | 'HOC_LAI';

export interface LessonRequest {
  level_id?: Id;
  type_learn: LearnedKind;
  release_version?: string;
  /**
   * If set, an exercise can come in two forms: one to answer by voice, one to answer by touch. Only word
   * lessons set this.
   */
  api_version?: 'v3';
}

export const LESSON_PATH = '/learnfeed/level/learn-or-practice';

/** The nulls in these lists are kept, because the position of each text says what it is for. */
const lessonApi = apiKeepingNulls(
  'text_1_screen_3.*',
  'text_2_screen_3.*',
  'fun_title.*',
  'fun_content.*',
);

/** Loads a lesson of phrases or structures. */
export const getLesson = <Lesson>(data: LessonRequest) =>
  lessonApi.get<Lesson>(LESSON_PATH, { ...data, ...guestDevice() });

/**
 * Only the type of an exercise is checked. If the rest is broken and its step can't be rendered, the learner
 * can skip the step.
 */
export const exerciseShape: Shape = (v) => v.object({ type: v.optional(v.string()) });

/** The shape of a reply with a lesson: groups of exercises. */
export const lessonShape =
  (exercise = exerciseShape): Shape =>
  (v) =>
    v.object({ data_detail: v.array(v.array(exercise(v))) });

export interface ResultRequest {
  turn_play?: number;
  type_learn?: LearnedKind;
  consecutive_correct_answers: number;
  /** Absent in a review. */
  level_id?: Id;
  leaderboard_activity_learn_type?: RunKind;
}

/** Reports how a lesson went, and returns what it taught. */
export const getResult = earning('SAVE_LESSON_RESULT', <Learned>(data: ResultRequest) =>
  api.get<Learned[] | undefined>('/learnfeed/level/learn-or-practice-level-summary', {
    ...data,
    ...guestDevice(),
  }),
);

export const submitSpeakNewWord = progressRequest(
  'SUBMIT_SPEAK_NEW_WORD',
  (data: {
    word_id?: Id;
    level_mission_user_id: Id;
    device_id?: string;
    turn_play: number;
    type_learn: LearnedKind;
  }) => api.post('/learnfeed/level/save-learning-deepl', data),
);

interface PracticeStatus {
  word_id?: Id;
  /** Marks a word as known, or as to be learned again. */
  practice_status: 'MEMORIZED' | 'NEW_LEARN';
  learn_type: LearnedKind;
  device_id?: string;
}

export const updateLearnAction = progressRequest(
  'UPDATE_LEARN_ACTION',
  (data: PracticeStatus) =>
    api.put('/learnfeed/level/change-practice-deepl-status', { ...data, ...guestDevice() }),
  { changes: 'remembered words' },
);
