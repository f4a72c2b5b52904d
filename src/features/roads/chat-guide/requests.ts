import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { ChatGuideAnswer, ChatGuideReply, ConversationType } from './messages';

interface ConversationOpening {
  conversation_type: ConversationType;
  /** The point at which the learner left the onboarding. */
  drop_position?: unknown;
}

interface ConversationAnswer extends ChatGuideAnswer {
  conversation_type: ConversationType;
  conversation_id?: Id;
}

const turn: Shape = (v) =>
  v.object({
    bot_chat_messages: v.optional(v.array(v.object({}))),
    user_action_messages: v.optional(v.array(v.object({}))),
  });

const BASE = 'ovsocket/ovstream/api/v1';

const post = (path: 'conversation' | 'chat', data: ConversationOpening | ConversationAnswer) =>
  GlobalVariable.accessToken
    ? api.authPostLearn<ChatGuideReply>(`${BASE}/chat_bot/${path}`, data)
    : api.postLearn<ChatGuideReply>(`${BASE}/kivo-open/chat_bot/${path}`, {
        ...data,
        ...guestDevice(),
      });

export const createConversationEndOnboard = request('CREATE_CONVERSTATION_END_ONBOARD', {
  send: (data: ConversationOpening) => post('conversation', data),
  shape: turn,
});

export const responseConversationChatOnboard = request('RESPONSE_CONVERSATION_CHAT_ONBOARD', {
  send: (data: ConversationAnswer) => post('chat', data),
  shape: turn,
});
