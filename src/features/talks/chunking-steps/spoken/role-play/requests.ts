import { aiRequest, listsOf } from '#/features/talks/voice-chat/ai-request';
import type { ChatAudioResult, OfMessage } from '#/features/talks/voice-chat/records';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

export interface RolePlayMessage {
  /** "CHAT" is a line of the character. All other types are messages to the learner. */
  type?: 'CHAT' | (string & {});
  text_en?: string;
  text_vi?: string;
  text_audio?: string;
  /** The text of a message to the learner. */
  text?: string;
}

export interface RolePlayAnswer {
  /** Set if the role-play ends after `messages`. */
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

/** Uploads the recording of a turn. `conversationMessageForm` builds the form. */
export const requestAudioRolePlay = aiRequest('REQUEST_AUDIO_ROLE_PLAY', {
  send: (turn: FormData) => api.post<ChatAudioResult>('ai_feature/role_play/chat_audio', turn),
});

export const getBotResponse = aiRequest('GET_BOT_RESPONSE', {
  send: (data: OfMessage) =>
    api.get<RolePlayAnswer>('ai_feature/role_play/chat', { ...data, ...device() }),
  shape: messages,
});
