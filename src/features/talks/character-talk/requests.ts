import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/**
 * Asks how a talk with a character of a role-play world went. `choice_result` is the index of the choice
 * with which the dialogue in that world continues.
 */
export const getFinishTaskRolePlay = request('FINISH_TASK_ROLE_PLAY', {
  send: (data: { conversation_id?: Id }) =>
    api.get<{ choice_result?: unknown }>('ai_conversation/role_play_summary', {
      ...data,
      ...device(),
    }),
});
