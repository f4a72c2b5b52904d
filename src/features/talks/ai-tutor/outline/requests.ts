/*
 * Defines the two server calls behind the outline: one fetches a situation's outline by its id,
 * the other registers the learner.
 */
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { under } from '#/services/http/paths';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { SituationOutline } from '../situations';

export const requestSituationOutline = request('REQUEST_SITUATION_OUTLINE', {
  send: ({ id }: { id: Id }) =>
    api.get<SituationOutline>(under('ai_conversation/topics', id), device()),
  // Both fields may be missing, so an outline without tasks or a character still passes.
  shape: (v) =>
    v.object({ tasks: v.optional(v.array(v.object({}))), character: v.optional(v.object({})) }),
});

/** Registers the learner in advance for situations that are still to come. */
export const joinProgram = () => api.get('ai_conversation/join_program');
