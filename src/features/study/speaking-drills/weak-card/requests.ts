/*
 * Defines the request for a weak card, which sends the step's data together with facts about the
 * device.
 */
import type { OfStep } from '#/features/study/study-lessons/records';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';

/** The phrase that the learner practises. */
export interface WeakCard {
  title?: string;
  phrase?: string;
  ipa?: string;
  meaning_vi?: string;
  audio?: string;
}

export const requestWeakCard = request('REQUEST_WEAK_CARD', {
  send: (data: OfStep & { lesson_turn_play?: number }) =>
    api.get<WeakCard | undefined>('communicate/weak_card_detail', { ...data, ...device() }),
  // Accepts a reply without data and checks no single field, so callers must handle undefined and
  // missing fields.
  shape: (v) => v.optional(v.object({})),
});
