import { useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import type { Id } from '#/features/learn-feed/store/road';
import type { Phrase } from '#/features/study-requests/lesson-sets';
import type { Failure } from '#/services/http/types';
import { useRequest } from '#/store/use-request';
import { replaceNewlines } from '#/utils/texts';

import { addSentence, removeSentence } from '../store/actions';

/** A set's phrases while they are edited. */
export function usePhraseList(bucket_id: Id, given: readonly Phrase[] = []) {
  const [phrases, setPhrases] = useState(given);
  const [requestAdding, isAdding] = useRequest(addSentence);
  const [requestRemoval, isRemoving] = useRequest(removeSentence);

  return {
    phrases,
    isBusy: isAdding || isRemoving,

    add(text: string, onAdded: () => void) {
      const sentence = { sentence_en: replaceNewlines(text), sentence_vi: null, audio: null };
      requestAdding({
        data: { sentence, source: 'MYSELF', bucket_ids: [bucket_id] },
        onSuccess([added] = []) {
          if (!added) return;
          const { sentence_id: id, ...phrase } = added;
          // The server may know the phrase already.
          setPhrases((list) => [{ ...phrase, id }, ...list.filter((other) => other.id !== id)]);
          onAdded();
        },
        onFail: (failure: Failure) => showFailure({ ...failure, message: 'Đã có lỗi xảy ra' }),
      });
    },

    remove: (id: Id) =>
      requestRemoval({
        data: { sentence_ids: [id] },
        onSuccess: () => setPhrases((list) => list.filter((phrase) => phrase.id !== id)),
        onFail: showFailure,
      }),
  };
}
