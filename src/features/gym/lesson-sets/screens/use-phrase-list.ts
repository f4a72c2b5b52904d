import type { UnknownAction } from '@reduxjs/toolkit';
import { useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import type { Failure } from '#/services/http/types';
import type { RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';
import { replaceNewlines } from '#/utils/texts';

import { addSentence, removeSentence } from '../popups/requests';
import type { Phrase } from '../records';

/** Tells a failure also to a learner who has left the screen meanwhile. */
const told =
  <Data, Reply>(
    request: (payload: RequestPayload<Data, Reply>) => UnknownAction,
    reason?: { message: string },
  ) =>
  (payload: RequestPayload<Data, Reply>) =>
    request({
      ...payload,
      onFail(failure: Failure) {
        payload.onFail?.(failure);
        showFailure({ ...failure, ...reason });
      },
    });

const NOT_ADDED = { message: 'Đã có lỗi xảy ra' };
const requestAddition = told(addSentence, NOT_ADDED);
const requestRemoval = told(removeSentence);

/** A set's phrases while they are edited. */
export function usePhraseList(bucket_id: Id, given: readonly Phrase[] = []) {
  const [phrases, setPhrases] = useState(given);
  const [sendAddition, isAdding] = useRequest(requestAddition);
  const [sendRemoval, isRemoving] = useRequest(requestRemoval);
  const hasSent = useRef(false);

  return {
    phrases,
    isBusy: isAdding || isRemoving,

    add(text: string, onAdded: () => void) {
      if (hasSent.current) return;
      hasSent.current = true;
      const typed = { sentence_en: replaceNewlines(text), sentence_vi: null, audio: null };
      sendAddition({
        data: { sentence: typed, source: 'MYSELF', bucket_ids: [bucket_id] },
        onSuccess([added] = []) {
          hasSent.current = false;
          if (!added) return showFailure(NOT_ADDED);
          const { sentence_id: id, ...phrase } = added;
          // The server may know the phrase already.
          setPhrases((list) => [
            { sentence_en: typed.sentence_en, ...phrase, id },
            ...list.filter((other) => other.id !== id),
          ]);
          onAdded();
        },
        onFail() {
          hasSent.current = false;
        },
      });
    },

    remove: (id: Id) =>
      sendRemoval({
        data: { sentence_ids: [id] },
        onSuccess: () => setPhrases((list) => list.filter((phrase) => phrase.id !== id)),
      }),
  };
}
