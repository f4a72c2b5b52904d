import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

const FEED = 'usersv/api/v1/feed';

/**
 * Toggles the learner's like. A later request must not cancel an earlier one, because each of them counts.
 */
export const changeFavorite = request('UPDATE_FAVORITE', {
  changes: 'news',
  send(data: { post_id?: Id }) {
    const put = GlobalVariable.accessToken ? api.authPutLearn : api.put;
    return put(`${FEED}/favorite_status`, { ...data, ...guestDevice() });
  },
  replaces: 'none',
});

/** Saves the learner's answer to a quiz. `answer_index` counts from 0. */
export const selectQuestion = progressRequest(
  'SELECT_QUESTION',
  (data: { answer_index: number; post_id?: Id }) => {
    const post = GlobalVariable.accessToken ? api.authPostLearn : api.post;
    return post(`${FEED}/select_question`, { ...data, ...guestDevice() });
  },
  { changes: 'news' },
);
