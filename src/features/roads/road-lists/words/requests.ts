import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

export interface VocabOutlineWord {
  word_id?: Id;
  word?: string;
  meaning?: string;
  audio?: string;
  /** How well it is remembered. */
  status?: string;
}

/** The words of a level. */
export interface VocabOutline {
  name?: string;
  vocabs?: VocabOutlineWord[];
  /** The lesson has been begun before. */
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
