/*
 * Adapts three bot endpoints to the `open`, `upload` and `answer` requests of a voice chat. Each
 * one takes `onSuccess` out of the payload, passes the rest on, and calls it with a converted
 * reply. An upload's `bot_message_id` becomes `group_bot_message_id`.
 */
import type { AIReply } from '#/features/talks/voice-chat/ai-request';
import type { VoiceChatRequests } from '#/features/talks/voice-chat/types';
import { isSuccess } from '#/store/answer';
import type { Id } from '#/utils/id';

import {
  requestBotAssistantConversation,
  sendChatAudioBotAssistant,
  sendChatBotAssistantConversation,
  type SaleOpening,
} from './requests';

/**
 * Converts only the data and keeps the other fields of the reply. Missing data is passed on
 * without calling `reader`, which destructures its argument.
 */
const read = <From, To>(reply: AIReply<From>, reader: (data: From) => To): AIReply<To> => ({
  ...reply,
  data: reply.data && reader(reply.data),
});

/**
 * The requests to the bot. This bot sends a single message at a time, so its replies are converted to the
 * lists of messages that a voice chat expects.
 */
export const botRequests = (
  bot_assistant_id: Id | undefined,
  onOpening: (opening: SaleOpening) => void,
): VoiceChatRequests => ({
  open: ({ onSuccess, ...payload }) =>
    requestBotAssistantConversation({
      ...payload,
      data: { bot_assistant_id },
      // Hands over the scenery before the chat gets its messages. Without a `message` the list is
      // empty.
      onSuccess(reply) {
        if (reply.data) onOpening(reply.data);
        onSuccess?.(
          read(reply, ({ conversation_id, message }) => ({
            conversation_id,
            messages: message ? [message] : [],
          })),
        );
      },
    }),

  upload: ({ onSuccess, ...payload }) =>
    sendChatAudioBotAssistant({
      ...payload,
      // An unsuccessful reply can arrive here too, so it is redirected to `onFail`.
      onSuccess(reply) {
        if (!isSuccess(reply)) payload.onFail?.(reply);
        else
          onSuccess?.(
            read(reply, ({ bot_message_id, ...turn }) => ({
              ...turn,
              group_bot_message_id: bot_message_id,
            })),
          );
      },
    }),

  answer: ({ onSuccess, ...payload }) =>
    sendChatBotAssistantConversation({
      ...payload,
      onSuccess: (reply) => onSuccess?.(read(reply, (message) => ({ messages: [{ ...message }] }))),
    }),
});
