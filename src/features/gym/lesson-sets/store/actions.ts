import type { SpeechCheckResult } from '#/media/speech/types';
import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type { SavedSentences } from '../popup-handles';
import type { LessonSet, Phrase } from '../records';

export interface SentenceToSave {
  sentence_en: string;
  sentence_vi: string | null;
  audio: string | null;
}

interface Addition {
  /** Several from a popup, or one from a set's own editor. */
  sentences?: SentenceToSave[];
  sentence?: SentenceToSave;
  bucket_ids: Id[];
  /** Where the learner met it, as the server knows it. */
  source: string;
}

export type SavedPhrase = Omit<Phrase, 'id'> & { sentence_id: Id };

export interface PracticePhrase {
  sentence_id: Id;
  sentence_en?: string;
  sentence_audio?: string;
  ipa?: string;
}

export const createBucket = requestAction<{ bucket_name: string }, LessonSet>('CREATE_BUCKET');
export const addSentence = requestAction<Addition, SavedPhrase[] | undefined>('ADD_SENTENCE');
export const removeSentence = requestAction<{ sentence_ids: Id[] }, SavedSentences | undefined>(
  'REMOVE_SENTENCE',
);
/** One phrase comes first where it is named. */
export const bucketPractice = requestAction<
  { bucket_id: Id; sentence_id?: Id },
  { sentences?: PracticePhrase[] } | undefined
>('BUCKET_PRACTICE');
export const pronouncePracticeResult = requestAction<{
  sentence_id: Id;
  result: SpeechCheckResult;
}>('PRONOUNCE_PRACTICE_RESULT');
