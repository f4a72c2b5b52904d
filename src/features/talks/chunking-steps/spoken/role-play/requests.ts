import { aiRequest, listsOf } from '#/features/talks/voice-chat/ai-request';
import type { ChatAudioResult, OfMessage } from '#/features/talks/voice-chat/records';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

/** One line of a role-play. */
export interface RolePlayMessage {
  /** "CHAT" is said by the character. Any other line tells the learner something. */
  type?: 'CHAT' | (string & {});
  text_en?: string;
  text_vi?: string;
  text_audio?: string;
  /** Of a line that isn't said. */
  text?: string;
}

export interface RolePlayAnswer {
  /** The role-play is over once these messages have been shown. */
  is_finish_message?: boolean;
  /** Whether the learner's turn was right. */
  is_correct?: boolean;
  messages?: RolePlayMessage[];
}

const messages = listsOf('messages');

export const createRolePlay = aiRequest('CREATE_ROLE_PLAY', {
  send: (data: { lesson_detail_id?: Id; turn_play?: number }) =>
    api.post<{ conversation_id?: Id; messages?: RolePlayMessage[] }>(
      'ai_feature/role_play/conversation',
      { ...device(), ...data },
    ),
  shape: messages,
});

/** A turn's recording; `conversationMessageForm` makes the form. */
export const requestAudioRolePlay = aiRequest('REQUEST_AUDIO_ROLE_PLAY', {
  send: (turn: FormData) => api.post<ChatAudioResult>('ai_feature/role_play/chat_audio', turn),
});

export const getBotResponse = aiRequest('GET_BOT_RESPONSE', {
  send: (data: OfMessage) =>
    api.get<RolePlayAnswer>('ai_feature/role_play/chat', { ...data, ...device() }),
  shape: messages,
});
