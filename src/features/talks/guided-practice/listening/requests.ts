import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

interface SpokenAnswer {
  lesson_detail_id?: Id;
  turn_play?: number;
  question?: string;
  answer: string;
}

/** Asks the server whether a spoken answer is right. */
export const checkAnswerPractice = request('CHECK_ANSWER_PRACTICE', {
  send: (answer: SpokenAnswer) =>
    api.post<{ is_correct_answer?: boolean }>('communicate/practice/listen/check_answer', answer),
  shape: (v) => v.object({ is_correct_answer: v.optional(v.boolean()) }),
});
