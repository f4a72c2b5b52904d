import { api } from '#/services/http/client';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

interface PracticeAnswer {
  lesson_detail_id?: Id;
  turn_play?: number;
  data: {
    /** The text of the question. Only stories need it. */
    question?: string;
    /** What the learner has said, typed or chosen. */
    text?: string;
  };
}

/** Saves the answer to one question of a page. */
export const saveLessonDetailHistory = progressRequest(
  'SAVE_LESSON_DETAIL_HISTORY',
  (answer: PracticeAnswer) => api.post('communicate/save_lesson_detail_history', answer),
);
