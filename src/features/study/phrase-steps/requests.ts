import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

/**
 * A spoken answer as it is saved. `message` contains the recognised words. `message_url` is the recording,
 * except from `AnswerByPictures`, which sends the tutor's previous reply.
 */
export interface SpokenAnswer {
  lesson_id?: Id;
  lesson_detail_id?: Id;
  lesson_turn_play?: number;
  message?: string;
  message_url?: string | null;
  is_right_answer: boolean;
}

export const requestSavePronounQAResult = progressRequest(
  'SAVE_RESULT_PRONOUN_QA',
  (data: SpokenAnswer) =>
    api.post('communicate/learn_lesson_detail_response_speech', { ...device(), ...data }),
);
