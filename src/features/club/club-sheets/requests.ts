import { APP } from '#/features/club/club-base/records';
import { clubPath } from '#/features/club/club-base/requests';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** Asks whether the learner and this person have written to each other before. */
export const checkIsExistConversation = request('CHECK_IS_EXIST_CONVERSATION', {
  send: (data: { check_club_user_id: Id }) =>
    api.club.get<boolean>(clubPath('chat/is_exist_conversation'), { user_from: APP, ...data }),
});
