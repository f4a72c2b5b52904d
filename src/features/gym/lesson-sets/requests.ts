/*
 * Defines the server calls for lesson sets. Fetching and creating also write to the store, through
 * `updateSets`, `updatePhrases` and `addSet`, while removal, audio and practice leave it untouched
 * here. The tag `lesson sets` marks the calls that read sets as well as those that change them.
 * The facts from `device()` are sent along with each call's own data.
 */
import type { SpeechCheckResult } from '#/media/speech/types';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { under } from '#/services/http/paths';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { progressRequest } from '#/store/saves/save-progress';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

import type { LessonSet, LessonSetDetail } from './records';
import { addSet, updatePhrases, updateSets } from './slice';

/**
 * The id is called `sentence_id` here but `id` in `Phrase`. Both name the same phrase, so a
 * `Phrase`'s `id` can be sent as `sentence_id`.
 */
export interface PracticePhrase {
  sentence_id: Id;
  sentence_en?: string;
  /** The Vietnamese meaning, if the server knows it. */
  sentence_vi?: string;
  sentence_audio?: string;
  ipa?: string;
}

/** Fetches one of the learner's lesson sets or, without an id, the list of all. */
export const requestPersonalVocabBucket = request('REQUEST_PERSONAL_VOCAB_BUCKET', {
  send: afterSaves((data: { bucket_id?: Id } = {}) => {
    const all = 'personal_vocab_bucket/buckets';
    return api.get<LessonSet[] | LessonSetDetail | undefined>(
      data.bucket_id ? under(all, data.bucket_id) : all,
      { ...data, ...device() },
    );
  }),
  tellsOf: 'lesson sets',
  // Accepts an array for the list of sets, an object for a single set, or no reply at all. No
  // field of the records themselves is named, so the types above promise more than is checked.
  shape: (v) => {
    const records = v.array(v.object({}));
    return v.optional(v.union([records, v.object({ sentences: v.optional(records) })]));
  },
  // The id in the request, not the form of the reply, decides what is stored. Without an id, a
  // reply that isn't an array empties the list of sets. With id 7, `{ sentences: [p] }` stores
  // `[p]` for set 7, and a missing reply stores no phrases for it.
  keepAfter(reply = [], { data: { bucket_id } = {} }) {
    if (bucket_id === undefined) store.dispatch(updateSets(Array.isArray(reply) ? reply : []));
    else {
      const { sentences: phrases = [] } = Array.isArray(reply) ? {} : reply;
      store.dispatch(updatePhrases({ bucket_id, phrases }));
    }
  },
});

export const createBucket = request('CREATE_BUCKET', {
  isChange: true,
  changes: 'lesson sets',
  send: (data: { bucket_name: string }) =>
    api.post<LessonSet>('/personal_vocab_bucket/create_bucket', { ...data, ...device() }),
  shape: (v) => v.object({}),
  // The reply carries the new set's id, so the set can be stored without fetching the list again.
  keep(set) {
    store.dispatch(addSet(set));
  },
});

/**
 * The store isn't changed here. The list screen hides the removed set by itself, and shows it
 * again on failure.
 */
export const requestRemovePersonalVocabBucket = request('REQUEST_REMOVE_PERSONAL_VOCAB_BUCKET', {
  changes: 'lesson sets',
  send: (data: { bucket_id: Id }) =>
    api.post('personal_vocab_bucket/remove_bucket', { ...data, ...device() }),
  replaces: 'none',
});

export const requestPersonalVocabBucketAudio = request('REQUEST_PERSONAL_VOCAB_BUCKET_AUDIO', {
  send: (data: { sentence_id: Id }) =>
    api.get<{ audio?: string } | undefined>('personal_vocab_bucket/sentence_audio', {
      ...data,
      ...device(),
    }),
});

/** Fetches the phrases of a set for practice. If `sentence_id` is given, that phrase comes first. */
export const bucketPractice = request('BUCKET_PRACTICE', {
  tellsOf: 'lesson sets',
  send: (data: { bucket_id: Id; sentence_id?: Id }) =>
    api.get<{ sentences?: PracticePhrase[] } | undefined>(
      '/personal_vocab_bucket/bucket_practice',
      { ...data, ...device() },
    ),
});

export const pronouncePracticeResult = progressRequest(
  'PRONOUNCE_PRACTICE_RESULT',
  (data: { sentence_id: Id; result: SpeechCheckResult }) =>
    api.post('/personal_vocab_bucket/pronounce_practice_result', { ...data, ...device() }),
);
