/*
 * Maps the bot's three requests to HTTP calls: opening a talk and uploading a take are posts, and
 * fetching an answer is a get by `message_id`. The keys of `endPoints` match the action names.
 */
import type { OfMessage } from '#/features/talks/ai-requests/actions';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

const endPoints = {
  REQUEST_BOT_ASSISTANT_CONVERSATION: 'bot_assistant/conversation',
  SEND_CHAT_BOT_ASSISTANT_CONVERSATION: 'bot_assistant/chat',
  SEND_CHAT_AUDIO_BOT_ASSISTANT: 'bot_assistant/chat_audio',
} as const;

export const botAssistantEndPoints = {
  // Reads the device id at the time of the call, so a value set after this module has loaded is
  // still sent.
  requestBotAssistantConversation: ({ bot_assistant_id }: { bot_assistant_id?: Id }) =>
    api.post(endPoints.REQUEST_BOT_ASSISTANT_CONVERSATION, {
      bot_assistant_id,
      device_id: GlobalVariable.deviceId,
    }),
  sendChatBotAssistantConversation: ({ message_id }: OfMessage) =>
    api.get(endPoints.SEND_CHAT_BOT_ASSISTANT_CONVERSATION, { message_id }),
  sendChatAudioBotAssistant: (data: FormData) =>
    api.post(endPoints.SEND_CHAT_AUDIO_BOT_ASSISTANT, data),
};
