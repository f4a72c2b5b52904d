import { earning } from '#/components/saves/after-saves';
import { progressRequest } from '#/components/saves/save-progress';
import { guestDevice } from '#/services/device-facts';
import { api, apiKeepingNulls } from '#/services/http/client';
import { asChange } from '#/store/newest-choice';
import type { Shape } from '#/store/reply-shape';
import type { Id } from '#/utils/id';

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

export const LESSON_PATH = '/learnfeed/level/learn-or-practice';

/** In these lists the place tells what a text is, so a null keeps its own. */
const lessonApi = apiKeepingNulls(
  'text_1_screen_3.*',
  'text_2_screen_3.*',
  'fun_title.*',
  'fun_content.*',
);

/** A lesson of phrases or structures. */
export const getLesson = <Lesson>(data: LessonRequest) =>
  lessonApi.get<Lesson>(LESSON_PATH, { ...data, ...guestDevice() });

/** What is inside an exercise is its step's affair: one that can't be drawn can be passed over. */
export const exerciseShape: Shape = (v) => v.object({ type: v.optional(v.string()) });

/** Groups of exercises. */
export const lessonShape =
  (exercise = exerciseShape): Shape =>
  (v) =>
    v.object({ data_detail: v.array(v.array(exercise(v))) });

export interface ResultRequest {
  turn_play?: number;
  /** Absent after the lesson of a learning plan. */
  type_learn?: LearnedKind;
  consecutive_correct_answers: number;
  /** Absent in a review. */
  level_id?: Id;
  leaderboard_activity_learn_type?: RunKind;
}

/** Posts how a lesson has gone, and lists what it has taught. */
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
  /** Skips a word that is known, or learns it again. */
  practice_status: 'MEMORIZED' | 'NEW_LEARN';
  learn_type: LearnedKind;
  device_id?: string;
}

export const updateLearnAction = progressRequest(
  'UPDATE_LEARN_ACTION',
  asChange('remembered words', (data: PracticeStatus) =>
    api.put('/learnfeed/level/change-practice-deepl-status', { ...data, ...guestDevice() }),
  ),
);
