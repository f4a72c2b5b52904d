import type { AIReply } from '#/features/talks/voice-chat/ai-request';
import type { BubbleContent } from '#/features/talks/voice-chat/chat-bubble';
import type { VoiceChatRequests } from '#/features/talks/voice-chat/types';
import { ask } from '#/store/ask';
import type { Id } from '#/utils/id';

import {
  getHistoryTest,
  initConversationTest,
  sendChatAudioTest,
  sendChatBot,
  type PartSummary,
} from '../requests';

/** The state of the test after the examiner's latest message. */
export interface Examination {
  /** The id of the question that the learner has to answer next. */
  question?: Id;
  /** How the learner did in a part of the test, if the message has ended one. */
  part?: PartSummary;
}

const success = <Data>(data: Data): AIReply<Data> => ({ status: 200, data, url: '' });

async function loadHistory(conversation_id: Id): Promise<BubbleContent[]> {
  const { messages = [] } = await ask(getHistoryTest, { conversation_id });
  return messages.map(({ content = '', role, audio }) => ({
    title: content,
    isUser: role === 'USER',
    audio,
  }));
}

/** Adapts the test's requests and replies to what `useVoiceChat` expects. */
export const examinerRequests = (
  test_id: Id,
  onMessage: (examination: Examination) => void,
): VoiceChatRequests => ({
  open: ({ onSuccess, ...payload }) =>
    initConversationTest({
      ...payload,
      data: { level_test_id: test_id },
      async onSuccess(opening) {
        const { conversation_id, is_old_conversation, message } = opening ?? {};
        onMessage({ question: message?.question_message_id });
        const isResumed = is_old_conversation && conversation_id !== undefined;
        // If the history can't be loaded, only the current question is shown, as in a new test.
        const history = isResumed ? await loadHistory(conversation_id).catch(() => []) : [];
        const messages = message && !history.length ? [message] : [];
        // Without a question there is nothing to answer, so this counts as a failure to open the talk.
        if (history.length + messages.length) {
          onSuccess?.(success({ conversation_id, history, messages }));
        } else payload.onFail?.({});
      },
    }),

  upload: ({ onSuccess, ...payload }) =>
    sendChatAudioTest({
      ...payload,
      onSuccess: (turn) =>
        onSuccess?.(
          success(turn && { ...turn, test_id, group_bot_message_id: turn.bot_message_id }),
        ),
    }),

  answer: ({ onSuccess, ...payload }) =>
    sendChatBot({
      ...payload,
      onSuccess(message) {
        const part = message.part_test_summary_data;
        onMessage({ question: payload.data?.message_id, part });
        // Stops the talk if the part couldn't be scored. A footer then asks the learner to take the test
        // again.
        if (part?.is_part_has_error) return;
        const opens_part = part?.is_pass_level_part_test && !message.is_finish_message;
        onSuccess?.(success({ messages: [{ ...message, opens_part }] }));
      },
    }),
});
