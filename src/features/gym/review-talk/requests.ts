import { aiRequest, listsOf } from '#/features/talks/voice-chat/ai-request';
import type {
  BotAnswer,
  ChatAudioResult,
  ConversationOpening,
  OfMessage,
  TypedTurn,
} from '#/features/talks/voice-chat/records';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** The reply that opens a talk. */
export interface PracticeConversation extends ConversationOpening {
  /** Says what the talk is about. Shown before the tutor speaks. */
  practice_topic_message?: string;
  /** The activity under which the league counts the talk. */
  leaderboard_activity?: string;
  background?: string;
  avatar?: string;
}

const messages = listsOf('messages');

export const requestInitiateConversation = aiRequest('REQUEST_INITIATE_CONVERSATION', {
  send: ({ topic_id }: { topic_id?: Id }) =>
    api.post<PracticeConversation>('communicate/practice_structure/conversation', {
      ...device(),
      topic_id,
    }),
  shape: messages,
});

/** Sends the recording of a turn, in a form made by `conversationMessageForm`. */
export const sendChatAudio = aiRequest('SEND_CHAT_AUDIO_PRACTICE', {
  send: (turn: FormData) =>
    api.post<ChatAudioResult>('communicate/practice_structure/chat_audio', turn),
});

export const sendChatText = aiRequest('SEND_CHAT_TEXT_PRACTICE', {
  send: (turn: TypedTurn) => api.post<ChatAudioResult>('communicate/practice_structure/chat', turn),
});

// Fetches the tutor's answer to a turn. The next turn doesn't cancel this request.
export const sendChat = aiRequest('SEND_CHAT', {
  send: (data: OfMessage) => api.get<BotAnswer>('communicate/practice_structure/chat', data),
  shape: messages,
  replaces: 'none',
});

export type SummaryButtonType =
  'NEXT_TOPIC' | 'CONVERSATION_FLOW' | 'CURRENT_TOPIC' | 'END_FLOW' | 'EXERCISE_FLOW';

export interface ReviewedPhrase {
  question_en?: string;
  question_vi?: string;
  question_audio?: string;
  /** Whether the learner knows the phrase. */
  is_remember?: boolean;
  /** Days until the next review. */
  practice_after?: number;
}

export interface PracticeSummary {
  questions?: ReviewedPhrase[];
  buttons?: { type?: SummaryButtonType | (string & {}); button_text?: string }[];
  is_show_continue_button?: boolean;
  popup?: { survey_url?: string };
}

export const requestSummaryPractice = request('SUMMARY_PRACTICE', {
  send: (data: { conversation_id?: Id; is_active_ending: boolean; topic_id?: Id }) =>
    api.get<PracticeSummary | undefined>('communicate/practice_structure/summary', data),
  shape: listsOf('questions', 'buttons'),
});
