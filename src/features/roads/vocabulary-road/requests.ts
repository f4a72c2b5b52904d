import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

export const getCertificate = request('GET_CERTIFICATE', {
  send: (data: { level_id?: Id | null; mission_id?: Id }) =>
    api.get<Record<string, unknown>>('/learnfeed/certificate', { ...data, ...guestDevice() }),
  // The reply either opens the certificate or shares it, so only the learner's last press counts.
  replaces: 'all',
});

export const updateSituation = request('UPDATE_SITUATION', {
  send: (data: { situation_id: Id }) =>
    api.put('learnfeed/situation', { ...data, ...guestDevice() }),
});
