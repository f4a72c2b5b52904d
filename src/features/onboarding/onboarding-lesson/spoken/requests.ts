import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** A new learner's spoken answer to a question. */
export interface OnBoardAnswer {
  lesson_id?: Id;
  lesson_detail_id?: Id;
  lesson_turn_play?: number;
  answer: string;
  answer_url?: string;
  /**
   * How long the learner took to begin to answer, in seconds. Counted from the end of the question's audio.
   * If there is none, or the learner interrupts it, counted from when the question appeared.
   */
  response_time: number;
}

/**
 * Saves a spoken answer and returns the server's feedback on it. The learner can continue even if the server
 * refuses the answer.
 */
export const saveOnBoardAnswer = request('SAVE_ONBOARD_ANSWER', {
  send: (data: OnBoardAnswer) =>
    api.post<{ title?: string; description?: string } | undefined>(
      'communicate/save_onboard_sentence',
      { ...data, ...guestDevice() },
    ),
  isJudgedByScreen: true,
  replaces: 'none',
});
