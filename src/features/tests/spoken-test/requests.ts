import type { BotMessage, OfMessage } from '#/features/talks/voice-chat/records';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

export interface TestOutline {
  title?: string;
  content?: { icon?: string; name?: string; details?: string[] }[];
  background_image?: string;
  /** The examiner's face. */
  avatar?: string;
  /** Why the test can't be taken now. */
  popup?: { title?: string; description?: string };
}

export interface TestOpening {
  conversation_id?: Id;
  /** An unfinished talk goes on. */
  is_old_conversation?: boolean;
  /** The question that is due. */
  message?: { question_message_id?: Id; content?: string; audio?: string };
}

/** A spoken turn as the server has heard it. */
export interface TestTurn {
  /** Empty where nothing was understood. */
  content?: string;
  /** Stands in place of an empty `content`. */
  message?: string;
  user_message_id?: Id;
  /** The stored recording. */
  user_audio?: string;
  /** Asks for the examiner's answer. */
  bot_message_id?: Id;
}

/** Comes with the message that closes a part. */
export interface PartSummary {
  /** The server couldn't score it. */
  is_part_has_error?: boolean;
  is_pass_level_part_test?: boolean;
  /** From 1. */
  current_part_test_order?: number;
}

export interface ExaminerMessage extends BotMessage {
  part_test_summary_data?: PartSummary;
}

export interface TestChatHistory {
  /** Oldest first; the learner's have the role "USER". */
  messages?: { content?: string; role?: string; audio?: string }[];
}

export const requestTestLevelOutline = request('REQUEST_TEST_LEVEL_OUTLINE', {
  send: (data: { test_id: Id }) => api.get<TestOutline>('/level_test/outline', data),
  shape: (v) => v.object({ content: records(v) }),
});

// The talk.

export const initConversationTest = request('INIT_CONVERSATION_TEST', {
  send: (data: { level_test_id: Id }) => api.post<TestOpening>('/level_test/conversation', data),
});

/** A turn's recording; `conversationMessageForm` makes the form. */
export const sendChatAudioTest = request('SEND_CHAT_AUDIO_TEST', {
  send: (turn: FormData) => api.post<TestTurn>('/level_test/chat_audio', turn),
});

export const sendChatBot = request('SEND_CHAT_BOT', {
  send: (data: OfMessage) => api.get<ExaminerMessage>('/level_test/chat', data),
  shape: (v) => v.object({}),
});

/** All that was said so far in a talk that goes on. */
export const getHistoryTest = request('GET_TEST_CHAT_HISTORY', {
  send: (data: { conversation_id: Id }) =>
    api.get<TestChatHistory>(
      `/level_test/conversation/${encodeURIComponent(data.conversation_id)}/chat_history`,
      data,
    ),
});
