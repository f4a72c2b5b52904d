import { api } from '#/services/http/client';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

/** The answer to one page. Each kind of page has its own field. */
export interface SurveyAnswer {
  screen_type: string;
  communicate_lesson_id: Id;
  /** From 1 to 5. */
  level?: number;
  is_practical_scenario?: boolean;
  feedback?: string;
  job?: string;
}

export const saveFeedbackAnswer = progressRequest('SAVE_FEEDBACK_ANSWER', (data: SurveyAnswer) =>
  api.post('communicate/content_feedback', data),
);
