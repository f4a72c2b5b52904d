import type { BotMessage, OfMessage } from '#/features/talks/voice-chat/records';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

export interface TestOutline {
  title?: string;
  content?: { icon?: string; name?: string; details?: string[] }[];
  background_image?: string;
  /** Address of the examiner's picture. */
  avatar?: string;
  /** Explains why the test can't be taken now. Absent if it can. */
  popup?: { title?: string; description?: string };
}

export interface TestOpening {
  conversation_id?: Id;
  /** Whether the learner continues a talk in which they have already answered. */
  is_old_conversation?: boolean;
  /** The question that the learner has to answer next. */
  message?: { question_message_id?: Id; content?: string; audio?: string };
}

/** What the learner has said in one turn, as the server has understood it. */
export interface TestTurn {
  /** Empty if the server understood nothing. */
  content?: string;
  /** Shown instead of an empty `content`. */
  message?: string;
  user_message_id?: Id;
  /** Address of the stored recording. */
  user_audio?: string;
  /** The id with which the app requests the examiner's reply. */
  bot_message_id?: Id;
}

/** How the learner did in a part of the test. Sent with the message that ends the part. */
export interface PartSummary {
  /** Whether the server failed to score the part. */
  is_part_has_error?: boolean;
  is_pass_level_part_test?: boolean;
  /** The number of the part, counted from 1. */
  current_part_test_order?: number;
}

export interface ExaminerMessage extends BotMessage {
  part_test_summary_data?: PartSummary;
}

export interface TestChatHistory {
  /** Oldest first. Messages from the learner have the role "USER". */
  messages?: { content?: string; role?: string; audio?: string }[];
}

export const requestTestLevelOutline = request('REQUEST_TEST_LEVEL_OUTLINE', {
  send: (data: { test_id: Id }) => api.get<TestOutline>('/level_test/outline', data),
  shape: (v) => v.object({ content: records(v) }),
});

// The requests of the talk with the examiner.

export const initConversationTest = request('INIT_CONVERSATION_TEST', {
  send: (data: { level_test_id: Id }) => api.post<TestOpening>('/level_test/conversation', data),
});

/** Sends the recording of a turn. `conversationMessageForm` creates the form. */
export const sendChatAudioTest = request('SEND_CHAT_AUDIO_TEST', {
  send: (turn: FormData) => api.post<TestTurn>('/level_test/chat_audio', turn),
});

export const sendChatBot = request('SEND_CHAT_BOT', {
  send: (data: OfMessage) => api.get<ExaminerMessage>('/level_test/chat', data),
  shape: (v) => v.object({}),
});

/** Loads the earlier messages of a talk that is continued. */
export const getHistoryTest = request('GET_TEST_CHAT_HISTORY', {
  send: (data: { conversation_id: Id }) =>
    api.get<TestChatHistory>(
      `/level_test/conversation/${encodeURIComponent(data.conversation_id)}/chat_history`,
      data,
    ),
});
