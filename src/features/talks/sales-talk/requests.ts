import { aiRequest } from '#/features/talks/voice-chat/ai-request';
import type { BotMessage, OfMessage } from '#/features/talks/voice-chat/records';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

export interface SaleOpening {
  conversation_id?: Id;
  message?: BotMessage;
  /** The bot's picture. */
  avatar?: string;
  background_image?: string;
  background_audio?: string;
}

/** One turn of the learner, as the server has understood it. */
export interface SaleTurn {
  /** Empty if nothing was recognised. */
  content?: string;
  user_message_id?: Id;
  /** The address of the stored recording. */
  user_audio?: string;
  /** The id with which the bot's answer is requested. */
  bot_message_id?: Id;
}

export const requestBotAssistantConversation = aiRequest('REQUEST_BOT_ASSISTANT_CONVERSATION', {
  send: ({ bot_assistant_id }: { bot_assistant_id?: Id }) =>
    api.post<SaleOpening>('bot_assistant/conversation', { bot_assistant_id, ...device() }),
});

/** Uploads the recording of a turn. `conversationMessageForm` builds the form. */
export const sendChatAudioBotAssistant = aiRequest('SEND_CHAT_AUDIO_BOT_ASSISTANT', {
  send: (turn: FormData) => api.post<SaleTurn>('bot_assistant/chat_audio', turn),
});

// Each turn gets its own answer, so a new request doesn't cancel the one before.
export const sendChatBotAssistantConversation = aiRequest('SEND_CHAT_BOT_ASSISTANT_CONVERSATION', {
  send: ({ message_id }: OfMessage) => api.get<BotMessage>('bot_assistant/chat', { message_id }),
  shape: (v) => v.object({ content: v.string() }),
  replaces: 'none',
});
