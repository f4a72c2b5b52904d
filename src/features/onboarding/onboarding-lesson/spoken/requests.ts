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
  /** Seconds from the end of the question to the start of the first take. */
  response_time: number;
}

/**
 * Saves a spoken answer. The reply is the server's comment on it. The learner continues whatever `status`
 * the reply has.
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
