import type { OfStep } from '#/features/study/study-lessons/records';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { insist } from '#/store/recall';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { ConversationRecord, ConversationTurnData, SuggestedWord } from './conversation';

// Filmed talks use the first two requests as well.

/** Opens a talk. @public */
export const createConverstation = request('CREATE_CONVERSTATION', {
  send: ({ lesson_detail_id }: OfStep) =>
    api.get<ConversationRecord>('communicate/init_conversation', { ...device(), lesson_detail_id }),
  retry: insist(),
});

export const getNextMessageConversation = request('NEXT_MESSAGE', {
  send: (turn: ConversationTurnData) =>
    api.post<ConversationRecord>('communicate/conversation_response_speech', turn),
  retry: insist(),
});

/** Asks the server for a word to practise after the talk. */
export const suggestWord = (data: { conversation_id: Id; sentence: string }) =>
  api.get<SuggestedWord | undefined>('communicate/suggest_practice_word', { ...data, ...device() });
