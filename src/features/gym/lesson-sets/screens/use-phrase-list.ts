import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import type { Failure } from '#/services/http/types';
import type { RequestPayload } from '#/store/answer';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';
import { replaceNewlines } from '#/utils/texts';

import { addSentence, removeSentence } from '../popups/requests';
import type { Phrase } from '../records';
import { updatePhrases } from '../slice';

/** Makes a request show its failure even if the learner has left the screen. */
const told =
  <Data, Reply>(
    request: (payload: RequestPayload<Data, Reply>) => UnknownAction,
    unexplained?: string,
  ) =>
  (payload: RequestPayload<Data, Reply>) =>
    request({
      ...payload,
      onFail(failure: Failure) {
        payload.onFail?.(failure);
        // Only a refusal has a message that helps the learner. Other failures show `unexplained`, if it is
        // given.
        const isRefusal = failure.message && !failure.problem;
        showFailure(isRefusal || !unexplained ? failure : { ...failure, message: unexplained });
      },
    });

const NOT_ADDED = 'Đã có lỗi xảy ra';
const requestAddition = told(addSentence, NOT_ADDED);
const requestRemoval = told(removeSentence);

/** The phrases of a set that is being edited. The changes also appear on the screens beneath. */
export function usePhraseList(bucket_id: Id, given: readonly Phrase[] = []) {
  const dispatch = useDispatch();
  const phrases = useSelector(({ lessonSets }) => lessonSets.phrases[bucket_id]) ?? given;
  const [sendAddition, isAdding] = useRequest(requestAddition);
  const [sendRemoval, isRemoving] = useRequest(requestRemoval);
  const hasSent = useRef(false);

  const begin = useEffectEvent(() => void dispatch(updatePhrases({ bucket_id, phrases: given })));
  useEffect(() => begin(), []);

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
          if (added) onAdded();
          else showFailure({ message: NOT_ADDED });
        },
        onFail() {
          hasSent.current = false;
        },
      });
    },

    remove: (id: Id) => sendRemoval({ data: { sentence_ids: [id] } }),
  };
}
