import { passFor } from '../../../core/passes';
import { Refusal } from '../../../core/refusal';
import { forAnyone, type Routes } from '../../../core/routes';
import { mediaAddress, pictureOf } from '../../../core/media';
import { isGuest } from '../../../core/learner';
import {
  history,
  countUnread,
  hasSeen,
  isInConversation,
  listConversations,
  statusOf,
  suggest,
} from '../club-chat/letters';
import { ACTIVITIES, censusOf } from '../club-lobby/rooms';
import { clubOf } from './clubs';
import { clubUserOf } from './people';

declare module '../../../core/learner' {
  interface Learner {
    /** The club has greeted them. */
    isWelcomed?: boolean;
  }
}

const SERVICE = '/ovsocket/ovstream/api/v1';

/** What can be done in a room, with its two texts: in the room, and for whoever seeks a partner. */
const OFFERS = {
  guessing_word: [
    'Một bạn mô tả, một bạn đoán từ tiếng Anh',
    'Mô tả từ tiếng Anh cho bạn mình đoán',
  ],
  mini_talk: ['Cùng trò chuyện theo chủ đề', 'Trò chuyện tiếng Anh theo chủ đề'],
} as const;

export const club: Routes = {
  [`GET ${SERVICE}/club/room-census`]: forAnyone((call) => ({
    rooms: censusOf(clubOf(call), call, call.learners),
  })),

  [`GET ${SERVICE}/club/user`]: ({ learner }) => ({ id: learner.id, ...clubUserOf(learner) }),

  [`POST ${SERVICE}/club/auth`]: ({ learner, body }) => {
    if (isGuest(learner) || typeof body.room !== 'string' || !body.room) {
      throw new Refusal(401, 'Bạn cần đăng nhập để vào phòng.', 401);
    }
    return passFor(learner, body.room);
  },

  [`GET ${SERVICE}/club/activity`]: (call) =>
    Object.entries(OFFERS).map(([activity, [subtitle, subtitle_matching]]) => ({
      activity,
      title: ACTIVITIES[activity as keyof typeof OFFERS],
      subtitle,
      subtitle_matching,
      thumbnail: pictureOf(call, `club-${activity.replace('_', '-')}`),
    })),

  [`GET ${SERVICE}/club/instruction_video`]: forAnyone((call) =>
    mediaAddress(call, 'films/club-guide.mp4'),
  ),

  [`GET ${SERVICE}/club/user/instruction_video`]: forAnyone(({ learner }) => ({
    is_watch_instruction_video: !!learner.isWelcomed,
  })),

  [`PUT ${SERVICE}/club/user/instruction_video`]: forAnyone(({ learner }) => {
    learner.isWelcomed = true;
  }),

  [`GET ${SERVICE}/chat/unread_messages`]: ({ learner, learners }) =>
    countUnread(learners, learner.id),

  [`GET ${SERVICE}/chat/reset_user_chat_position`]: () => ({}),

  [`GET ${SERVICE}/chat/conversations`]: (call) =>
    listConversations(call, call.learners, call.query.max_quantity_ratio),

  [`GET ${SERVICE}/chat/user_recommendation`]: (call) =>
    suggest(call, call.learners, call.query.max_quantity_ratio),

  [`GET ${SERVICE}/chat/user_status`]: (call) => {
    const ids = (call.query.club_user_ids ?? '').split(',').filter(Boolean).map(Number);
    return Object.fromEntries(
      ids.map((id) => [id, statusOf(clubOf(call), call.learners, id) ?? null]),
    );
  },

  [`GET ${SERVICE}/chat/chat_history`]: (call) => {
    const { conversation_id = '', previous_messages_param } = call.query;
    const { learner, learners } = call;
    if (!isInConversation(learner.id, conversation_id))
      throw new Refusal(404, 'Không tìm thấy cuộc trò chuyện.');
    hasSeen({ peer: call as never, learners }, conversation_id);
    return history(call, learners, conversation_id, previous_messages_param || undefined);
  },
};
