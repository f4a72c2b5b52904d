import { settings } from '#/constants/settings';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { ApiResponse } from '#/services/http/types';
import { request } from '#/store/request';
import { progressRequest } from '#/store/saves/save-progress';
import { decrypt } from '#/utils/decrypt';
import type { Id } from '#/utils/id';

import { readWorld, type World } from './read-world';
import type { RolePlayWorld } from './records';

/** The reply that contains a world. `data` may be encrypted. */
interface WorldEnvelope {
  is_encrypted?: boolean;
  data?: unknown;
}

/** Requests a world and decrypts it if necessary. An empty world counts as a failure. */
async function openWorld(data: { topic_id: Id }): Promise<ApiResponse<World>> {
  const reply = await api.get<WorldEnvelope | undefined>('ai_conversation/role_play_data', {
    ...data,
    ...device(),
  });
  const { is_encrypted, data: content } = reply.data ?? {};
  const world = (is_encrypted ? decrypt(settings.KEY_XOR_ENCODE, `${content}`) : content) as
    RolePlayWorld | undefined;
  if (!world || Object.keys(world).length === 0) throw reply;
  return { ...reply, data: readWorld(world) };
}

export const getRolePlayAction = request('GET_ROLE_PLAY_ACTION', {
  send: openWorld,
  isJudgedByScreen: true,
});

/** Saves that the learner has finished a world. */
export const saveQuiboWorldAction = progressRequest(
  'SAVE_QUIBO_WORLD_ACTION',
  (data: { topic_id: Id }) => api.post('ai_conversation/role_play_complete', data),
);
