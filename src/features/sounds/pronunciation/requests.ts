import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { MissionContent } from './course';

/**
 * Fetches the content of a mission. Callers get the whole reply, because the lesson's route takes it as a
 * parameter.
 */
export const getQuestionsIPAFromLearnFeed = request('GET_QUESTION_IPA_FROM_LEARN_FEED', {
  send: (data: { level_mission_user_id: Id }) =>
    api.get<MissionContent | undefined>('/learnfeed/level/learn-extend', {
      ...data,
      ...guestDevice(),
    }),
  // A mission opens when its content has arrived. If the learner has pressed several missions, only the last
  // one opens.
  replaces: 'all',
  give: (reply) => reply,
});
