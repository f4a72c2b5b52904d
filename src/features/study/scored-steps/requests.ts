import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

/** A take with its score, as it is saved. */
interface SpokenCard {
  lesson_turn_play?: number;
  lesson_detail_id?: Id;
  result: unknown;
  is_use_socket?: boolean;
  device_id?: string;
}

/** Explanations, in Vietnamese, of how to pronounce each English sound. */
export type IpaGuide = { ipa?: string; guide?: string }[];

export const requestSavePronounResult = progressRequest('SAVE_RESULT_PRONOUN', (data: SpokenCard) =>
  api.post('communicate/save_learning_card_result', data),
);

export const pronunciationGuideIPA = request('PRONUNCIATION_GUIDE_IPA', {
  send: () =>
    api.authGetLearn<IpaGuide>('learnext/api/v1/kivo-open/pronunciation/ipa_guide', device()),
  shape: (v) => v.array(v.object({})),
});
