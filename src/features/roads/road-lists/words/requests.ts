import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

export interface VocabOutlineWord {
  word_id?: Id;
  word?: string;
  meaning?: string;
  audio?: string;
  /** How well the word is remembered. */
  status?: string;
}

/** The words of a level, and its name. */
export interface VocabOutline {
  name?: string;
  vocabs?: VocabOutlineWord[];
  /** Whether the learner has begun the lesson before. */
  is_continue?: boolean;
}

export const requestVocabOutline = request('REQUEST_VOCAB_OUTLINE', {
  send: (data: { level_id: Id }) =>
    api.get<VocabOutline | undefined>('learnfeed/level/vocab_outline', {
      ...data,
      ...guestDevice(),
    }),
  replaces: 'none',
});
