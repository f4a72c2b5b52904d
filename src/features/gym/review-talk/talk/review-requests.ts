/*
 * Connects the voice chat to the endpoints of a review. Uploading, writing, answering and hints
 * are passed through as they are, and only `open` is wrapped, to add the topic and to rework the
 * reply before the chat sees it.
 */
import { sendChatSuggestGrammar } from '#/features/talks/ai-tutor/talks/requests';
import type { VoiceChatRequests } from '#/features/talks/voice-chat/types';
import type { Id } from '#/utils/id';

import {
  requestInitiateConversation,
  sendChat,
  sendChatAudio,
  sendChatText,
  type PracticeConversation,
} from '../requests';

/** The requests of a review talk. `open` adds a first message, which explains what the talk is about. */
export const reviewRequests = (
  topic_id: Id | undefined,
  onOpening: (conversation: PracticeConversation) => void,
): VoiceChatRequests => ({
  // `onSuccess` is taken out of the payload because the wrapper below replaces it and calls it
  // itself.
  open: ({ onSuccess, ...payload }) =>
    requestInitiateConversation({
      ...payload,
      data: { topic_id },
      onSuccess(reply) {
        const { data } = reply;
        // Stores the conversation before the chat hears of the success. A reply without data is
        // passed on, but leaves the stored one as it was.
        if (data) onOpening(data);
        const title = data?.practice_topic_message;
        // Without a topic message the history is an empty list, not a list with an empty bubble.
        const history = title ? [{ title, isUser: false, isGuide: true }] : [];
        onSuccess?.({ ...reply, data: data && { ...data, history } });
      },
    }),
  upload: sendChatAudio,
  write: sendChatText,
  answer: sendChat,
  hint: sendChatSuggestGrammar,
});
