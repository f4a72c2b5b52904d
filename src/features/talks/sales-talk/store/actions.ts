import { aiRequest, type OfMessage } from '#/features/talks/ai-requests/actions';
import type { BotMessage } from '#/features/talks/ai-requests/records';
import type { Id } from '#/utils/id';

export interface SaleOpening {
  conversation_id?: Id;
  message?: BotMessage;
  /** The bot's picture. */
  avatar?: string;
  background_image?: string;
  background_audio?: string;
}

/** A spoken turn as the server has heard it. */
export interface SaleTurn {
  /** Empty where nothing was recognised. */
  content?: string;
  user_message_id?: Id;
  /** The stored recording. */
  user_audio?: string;
  /** Asks for the bot's answer. */
  bot_message_id?: Id;
}

export const requestBotAssistantConversation = aiRequest<{ bot_assistant_id?: Id }, SaleOpening>(
  'REQUEST_BOT_ASSISTANT_CONVERSATION',
);
/** A turn's recording; `conversationMessageForm` makes the form. */
export const sendChatAudioBotAssistant = aiRequest<FormData, SaleTurn>(
  'SEND_CHAT_AUDIO_BOT_ASSISTANT',
);
export const sendChatBotAssistantConversation = aiRequest<OfMessage, BotMessage>(
  'SEND_CHAT_BOT_ASSISTANT_CONVERSATION',
);
