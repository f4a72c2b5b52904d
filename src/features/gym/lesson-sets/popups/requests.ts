/*
 * Defines the requests with which a sentence is looked up in, added to and removed from the
 * learner's lesson sets. Each sends its data together with facts about the device. The two that
 * change sets also bring the phrases in the store up to date in `keepAfter`.
 */
import { device, guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

import type { SavedSentences } from '../popup-handles';
import type { LessonSetChoice, Phrase } from '../records';
import { addPhrase, removePhrases } from '../slice';

export interface SentenceToSave {
  sentence_en: string;
  sentence_vi: string | null;
  audio: string | null;
}

interface Addition {
  /** The popup sends `sentences`. The editor of a set sends a single `sentence`. */
  sentences?: SentenceToSave[];
  sentence?: SentenceToSave;
  bucket_ids: Id[];
  /** The server's name for the place where the learner found the sentence. */
  source: string;
}

/**
 * The server calls the id of a phrase `sentence_id`, while the store calls it `id`.
 */
export type SavedPhrase = Omit<Phrase, 'id'> & { sentence_id: Id };

/** Fetches the learner's lesson sets, and which of them contain the sentence. */
export const requestPopupWord = request('GET_POPUP_WORD', {
  send: (data: { sentence: string; action: string }) =>
    api.get<LessonSetChoice[] | undefined>('personal_vocab_bucket/buckets_popup', {
      ...data,
      ...guestDevice(),
    }),
  tellsOf: 'lesson sets',
  // A missing reply passes, and the popup treats it as an empty list. Anything else that isn't a
  // list of objects is refused.
  shape: (v) => v.optional(v.array(v.object({}))),
});

export const addSentence = request('ADD_SENTENCE', {
  changes: 'lesson sets',
  send: (data: Addition) =>
    api.post<SavedPhrase[] | undefined>('/personal_vocab_bucket/add_sentence', {
      ...data,
      ...device(),
    }),
  replaces: 'none',
  // Adds the phrase to the store only for a single `sentence`, and only to the first set. The
  // popup's `sentences` end at the early return. The server's own `sentence_en`, if it sends one,
  // replaces the text that was sent.
  keepAfter(saved, { data }) {
    const { sentence, bucket_ids: [bucket_id] = [] } = data ?? {};
    const [added] = saved ?? [];
    if (!added || !sentence || bucket_id === undefined) return;
    const { sentence_id: id, ...phrase } = added;
    const { sentence_en } = sentence;
    store.dispatch(addPhrase({ bucket_id, phrase: { sentence_en, ...phrase, id } }));
  },
});

export const removeSentence = request('REMOVE_SENTENCE', {
  changes: 'lesson sets',
  send: (data: { sentence_ids: Id[] }) =>
    api.post<SavedSentences | undefined>('/personal_vocab_bucket/remove_sentence', {
      ...data,
      ...device(),
    }),
  replaces: 'none',
  // Uses the ids from the request, because the reply is ignored.
  keepAfter(_, { data }) {
    store.dispatch(removePhrases(data?.sentence_ids ?? []));
  },
});
