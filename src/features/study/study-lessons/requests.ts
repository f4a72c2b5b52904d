import { resetIndexFocusing } from '#/features/course/learn-feed/store/hand-overs';
import { device, guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { insist } from '#/store/recall';
import { request } from '#/store/request';
import { progressRequest } from '#/store/saves/save-progress';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

import type { LearnTypeOutline, LessonData, OfLesson, OfStep } from './records';
import { saveFeedbackData } from './store/actions';

/** The result of a finished step. Steps can add fields of their own. */
interface SaveResultData {
  lesson_id?: Id;
  lesson_turn_play?: number;
  lesson_detail_id?: Id;
  device_id?: string;
  consecutive_correct_answers?: number;
  is_correct_at_first_try?: boolean;
  [field: string]: unknown;
}

export const requestLessonDetail = request('REQUEST_LESSON_DETAIL', {
  send: ({ lesson_id, learn_type }: OfLesson & { learn_type?: LearnTypeOutline }) =>
    api.get<LessonData>('communicate/lesson_detail_data', { ...device(), lesson_id, learn_type }),
  retry: insist(),
  keep(lesson?: LessonData) {
    if (lesson) store.dispatch(saveFeedbackData({ data: { feedback_data: lesson.feedback_data } }));
  },
  // `keep` stores the survey questions for the end of the lesson. A late reply for an older lesson must not
  // overwrite them.
  replaces: 'all',
});

/** Loads the content of a mission of any kind. The caller picks the fields that it needs. */
export const requestDataFromLearnFeed = request('REQUEST_DATA_FROM_LEARN_FEED', {
  send: (data: { level_mission_user_id: Id; learn_type?: string }) =>
    api.get<Record<string, unknown>>('/learnfeed/level/learn-extend', {
      ...data,
      ...guestDevice(),
    }),
  // The road opens a mission when its content has loaded, so only the mission that was pressed last may
  // load.
  replaces: 'all',
  give: ({ data, status }): Record<string, unknown> => ({ ...data, status }),
});

/** Reports that the learner has begun the lesson, so that the road offers to continue it. */
export const updateLessonLearn = request('UPDATE_LESSON_LEARN', {
  send: ({ lesson_id }: OfLesson) =>
    api.put('communicate/update_current_learn_lesson', { lesson_id, ...device() }),
  keep() {
    store.dispatch(resetIndexFocusing());
  },
});

export const requestSaveResult = progressRequest('SAVE_RESULT', (data: SaveResultData) =>
  api.post('communicate/save_lesson_detail_complete', data),
);

/** Asks whether a step of a lesson is complete. Nothing sends it. @public */
export const saveLessonDetailCompleteStatus = request('SAVE_LESSON_DETAIL_COMPLETE_STATUS', {
  send: ({ lesson_detail_id }: OfStep) =>
    api.get('communicate/lesson_detail_complete_status', { ...guestDevice(), lesson_detail_id }),
});
