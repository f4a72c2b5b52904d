import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';

import type { SavedSentences } from '../popup-handles';
import type { LessonSet } from '../records';
import type { PracticePhrase, SavedPhrase } from './actions';

const endPoints = {
  CREATE_BUCKET: '/personal_vocab_bucket/create_bucket',
  ADD_SENTENCE: '/personal_vocab_bucket/add_sentence',
  REMOVE_SENTENCE: '/personal_vocab_bucket/remove_sentence',
  BUCKET_PRACTICE: '/personal_vocab_bucket/bucket_practice',
  PRONOUNCE_PRACTICE_RESULT: '/personal_vocab_bucket/pronounce_practice_result',
} as const;

/** Every request names the device, that of a signed-in learner too. */
const onThisDevice = (data: object) => ({ ...data, device_id: GlobalVariable.deviceId });

const post =
  <Reply>(path: string) =>
  (data: object) =>
    api.post<Reply>(path, onThisDevice(data));

export const bucketEndPoints = {
  createBucket: post<LessonSet>(endPoints.CREATE_BUCKET),
  addSentence: post<SavedPhrase[] | undefined>(endPoints.ADD_SENTENCE),
  removeSentence: post<SavedSentences | undefined>(endPoints.REMOVE_SENTENCE),
  bucketPractice: (data: object) =>
    api.get<{ sentences?: PracticePhrase[] } | undefined>(
      endPoints.BUCKET_PRACTICE,
      onThisDevice(data),
    ),
  pronouncePracticeResult: post<unknown>(endPoints.PRONOUNCE_PRACTICE_RESULT),
};
