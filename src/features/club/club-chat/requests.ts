import { APP } from '#/features/club/club-base/records';
import { clubPath } from '#/features/club/club-base/requests';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { ChatMessage, ClubConversation, ClubUserStatus } from './records';

/** How many pages to load at once, from the first one on. */
interface Pages {
  max_quantity_ratio: number;
}

export const getListConversation = request('GET_LIST_CONVERSATION', {
  send: (data: Pages) =>
    api.club.get<{ conversations?: ClubConversation[]; has_more?: boolean }>(
      clubPath('chat/conversations'),
      { user_from: APP, ...data },
    ),
  shape: (v) => v.optional(v.object({ conversations: records(v) })),
});

export const getListConversationSuggest = request('GET_LIST_CONVERSATION_SUGGEST', {
  send: (data: Pages) =>
    api.club.get<ClubConversation[]>(clubPath('chat/user_recommendation'), {
      user_from: APP,
      ...data,
    }),
  shape: (v) => v.optional(v.array(v.object({}))),
});

/** Loads each person's online status, by their id. */
export const getStatusUser = request('GET_STATUS_USER', {
  send: (ids: Id[]) =>
    api.club.get<Record<string, ClubUserStatus>>(clubPath('chat/user_status'), {
      user_from: APP,
      club_user_ids: ids.join(','),
    }),
});

interface HistoryPage {
  /** The newest first. */
  messages?: ChatMessage[];
  /** The cursor of the next older page. Absent at the beginning of a conversation. */
  previous_messages_param?: unknown;
}

export const getHistoryMessageUser = request('GET_HISTORY_MESSAGE_USER', {
  send: (data: { conversation_id: Id; previous_messages_param?: unknown }) =>
    api.club.get<HistoryPage>(clubPath('chat/chat_history'), { user_from: APP, ...data }),
  shape: (v) => v.optional(v.object({ messages: records(v) })),
});
