import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** The answer to one page, in the field of its kind. */
export interface SurveyAnswer {
  screen_type: string;
  communicate_lesson_id: Id;
  /** From 1 to 5. */
  level?: number;
  is_practical_scenario?: boolean;
  feedback?: string;
  job?: string;
}

export const saveFeedbackAnswer = request('SAVE_FEEDBACK_ANSWER', {
  send: (data: SurveyAnswer) => api.post('communicate/content_feedback', data),
  replaces: 'none',
});
