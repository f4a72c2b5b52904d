import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { MissionContent } from './course';

/** Answered with the whole reply, which the lesson takes as it is. */
export const getQuestionsIPAFromLearnFeed = request('GET_QUESTION_IPA_FROM_LEARN_FEED', {
  send: (data: { level_mission_user_id: Id }) =>
    api.get<MissionContent | undefined>('/learnfeed/level/learn-extend', {
      ...data,
      ...guestDevice(),
    }),
  // The road, or a tapped push, opens a mission when its content is there: the last one asked for.
  replaces: 'all',
  give: (reply) => reply,
});
