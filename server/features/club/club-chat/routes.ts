import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { clubOf } from '../club-base/clubs';
import { countUnread, historyWith, listConversations, statusOf, suggest } from './conversations';
import { partnerIn } from './letters';

export const clubChat: Routes = {
  'GET /ovsocket/ovstream/api/v1/chat/unread_messages': ({ learner }) => countUnread(learner),

  // Does nothing: the subscriptions of the learner's connection show which chat they are looking at.
  'GET /ovsocket/ovstream/api/v1/chat/reset_user_chat_position': () => ({}),

  'GET /ovsocket/ovstream/api/v1/chat/conversations': (call) =>
    listConversations(clubOf(call), call, call.query.max_quantity_ratio),

  /** Whether the learner has a conversation with this person. */
  'GET /ovsocket/ovstream/api/v1/chat/is_exist_conversation': ({ learner, query }) =>
    !!learner.letters?.[Number(query.check_club_user_id)],

  'GET /ovsocket/ovstream/api/v1/chat/user_recommendation': (call) =>
    suggest(clubOf(call), call, call.query.max_quantity_ratio),

  'GET /ovsocket/ovstream/api/v1/chat/user_status': (call) => {
    const ids = (call.query.club_user_ids ?? '').split(',');
    return Object.fromEntries(ids.map((id) => [id, statusOf(clubOf(call), Number(id))]));
  },

  'GET /ovsocket/ovstream/api/v1/chat/chat_history': (call) => {
    const { conversation_id = '', previous_messages_param } = call.query;
    const partner = partnerIn(conversation_id, call.learner.id);
    if (!partner || !call.learner.letters?.[partner]) {
      throw new Refusal(404, 'Không tìm thấy cuộc trò chuyện.');
    }
    return historyWith(clubOf(call), call, partner, previous_messages_param);
  },
};
