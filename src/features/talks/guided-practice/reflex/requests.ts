import { summaryShape, type ConversationSummary } from '#/features/talks/ai-tutor/result/requests';
import { aiRequest, listsOf } from '#/features/talks/voice-chat/ai-request';
import type { OfMessage } from '#/features/talks/voice-chat/records';
import type { GrammarCorrection } from '#/features/talks/voice-chat/requests';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import { earning } from '#/store/saves/earning';
import type { Id } from '#/utils/id';

import type { ReflexBotReply, ReflexConversation, ReflexData } from './records';

interface OfAttempt extends ReflexData {
  lesson_detail_id?: Id;
  turn_play?: number;
}

export const createConversationPracticeReflex = request('CREATE_CONVERSATION_PRACTICE_REFLEX', {
  send: (data: OfAttempt) =>
    api.post<ReflexConversation>('communicate/practice_reflex/conversation', data),
  shape: listsOf('messages'),
});

/** Requests the tutor's reply to a turn. */
export const reflexChat = request('REFLEX_CHAT', {
  send: (data: OfMessage) => api.get<ReflexBotReply>('communicate/practice_reflex/chat', data),
  shape: listsOf('messages'),
});

export const reflexGrammar = aiRequest('REFLEX_GRAMMAR', {
  send: (data: OfMessage & { conversation_id?: Id }) =>
    api.post<GrammarCorrection>('communicate/practice_reflex/grammar', data),
});

export const reflexSummary = request('REFLEX_SUMMARY', {
  send: earning('SAVE_REFLEX_TALK', (data: { conversation_id?: Id }) =>
    api.get<ConversationSummary | undefined>('communicate/practice_reflex/summary', data),
  ),
  shape: summaryShape,
});
