import { aiRequest, listsOf } from '#/features/talks/voice-chat/ai-request';
import type {
  BotAnswer,
  ChatAudioResult,
  ChatHint,
  ConversationOpening,
  OfMessage,
} from '#/features/talks/voice-chat/records';
import { appVersion } from '#/platform/device';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { ApiResponse } from '#/services/http/types';
import { trackingError } from '#/services/tracking';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

const CONVERSATION_TYPE = 'AI_LUMORA';

/** Answers that take longer than this many milliseconds are reported. */
const SLOW_ANSWER = 5000;

const messages = listsOf('messages');

export const requestDetailTopicFreeTalk = aiRequest('REQUEST_DETAIL_TOPIC', {
  send: ({ id }: { id?: Id }) =>
    api.post<ConversationOpening>('ai_conversation', {
      ai_lumora_topic_id: id,
      conversation_type: CONVERSATION_TYPE,
      ...device(),
    }),
  shape: messages,
});

/** Opens a conversation that continues another one. `id` is the id of the earlier one. */
export const requestDetailTopicExtendFreeTalk = aiRequest('REQUEST_DETAIL_TOPIC_EXTEND', {
  send: ({ id, extend_paragraph_topic_id }: { id?: Id; extend_paragraph_topic_id?: Id }) =>
    api.post<ConversationOpening>('ai_conversation/extend_paragraph_conversation', {
      quibo_conversation_id: id,
      conversation_type: CONVERSATION_TYPE,
      ...device(),
      extend_paragraph_topic_id,
    }),
  shape: messages,
});

/** Uploads the recording of a turn. `conversationMessageForm` builds the form. */
export const sendChatAudio = aiRequest('SEND_CHAT_AUDIO', {
  send: (turn: FormData) => api.post<ChatAudioResult>('ai_conversation/chat_audio', turn),
});

export const sendChatAudioUser = aiRequest('SEND_CHAT_AUDIO_USER', {
  send: (turn: FormData) =>
    api.post<ChatAudioResult>('gpt_personalization/conversation/chat_audio', turn),
});

/** Requests the tutor's answer. A slow answer is reported, but still returned. */
const askTutor =
  (path: string) =>
  async (data: OfMessage): Promise<ApiResponse<BotAnswer>> => {
    const sentAt = Date.now();
    const reply = await api.get<BotAnswer>(path, data);
    const time = Date.now() - sentAt;
    if (time > SLOW_ANSWER) {
      trackingError({ error_type: 'sentence_response_timeout', time_response: String(time) });
    }
    return reply;
  };

// Each turn gets its own answer, so a new request doesn't cancel the one before.
export const sendChatFreeTalk = aiRequest('SEND_CHAT_FREE_TALK', {
  send: askTutor('ai_conversation/chat'),
  shape: messages,
  replaces: 'none',
});

export const sendChatUserFreeTalk = aiRequest('SEND_CHAT_USER_FREE_TALK', {
  send: askTutor('gpt_personalization/conversation/chat'),
  shape: messages,
  replaces: 'none',
});

const askForHint = (path: string) => (data: OfMessage) => api.get<ChatHint>(path, data);

export const sendChatSuggest = aiRequest('SEND_CHAT_SUGGEST', {
  send: askForHint('ai_conversation/chat/suggest'),
});

export const sendChatSuggestGrammar = aiRequest('SEND_CHAT_SUGGEST_GRAMMAR', {
  send: askForHint('communicate/practice_structure/chat/suggest'),
});

export const sendUserChatSuggest = aiRequest('SEND_USER_CHAT_SUGGEST', {
  send: askForHint('gpt_personalization/conversation/suggest'),
});

/** Requests the state of a talk's tasks. No screen uses it. @public */
export const getStatusTask = aiRequest('GET_STATUS_TASK', {
  send: (data: object) => api.post('ai_conversation/topic_task_status', data),
});

interface TranslationRecord {
  from: string;
  to: string;
  lesson_id?: Id;
  device_id?: string;
  feature?: string;
  conversation_id?: Id;
}

export const sendUserTranslateHistory = request('SEND_USER_TRANSLATE_HISTORY', {
  send: (data: TranslationRecord) =>
    api.post('personal/user_history_translate', { ...data, version: appVersion }),
});
