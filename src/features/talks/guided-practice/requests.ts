import { progressRequest } from '#/components/saves/save-progress';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

interface PracticeAnswer {
  lesson_detail_id?: Id;
  turn_play?: number;
  data: {
    /** Where the answers of a page are known by their questions. */
    question?: string;
    /** What the learner has said, or what stands for it. */
    text?: string;
  };
}

/** Keeps the answer to one question of a page. */
export const saveLessonDetailHistory = progressRequest(
  'SAVE_LESSON_DETAIL_HISTORY',
  (answer: PracticeAnswer) => api.post('communicate/save_lesson_detail_history', answer),
);
