import { useEffect, useEffectEvent, useState } from 'react';

import { useShallowEqualSelector } from '#/store/selectors';
import { store } from '#/store/store';
import { useRequest } from '#/store/use-request';

import { getDataOnboarding } from './requests';

/** The position of each question in the server's list. */
const PLACES = { name: 0, level: 1, job: 2, motivation: 3 } as const;

/**
 * The questions about the job and the level show at most this many answers, because there are no tracking
 * events for more.
 */
export const ANSWERS = 3;

/**
 * Returns one question from the store's list, which all four question screens share. Loads the list if the
 * question is missing, or always if `isFresh` is set.
 */
export function useStageQuestion(name: keyof typeof PLACES, { isFresh = false } = {}) {
  const questions = useShallowEqualSelector(({ onboarding }) => onboarding.dataOnboarding);
  const [request, isLoading] = useRequest(getDataOnboarding);
  const [isFailed, setFailed] = useState(false);
  const question = questions[PLACES[name]];

  const reload = (onLoaded?: () => void) =>
    request({
      onSuccess: () => {
        // The server may have left out this question. Then there is nothing to show.
        setFailed(!store.getState().onboarding.dataOnboarding[PLACES[name]]);
        onLoaded?.();
      },
      onFail: () => setFailed(true),
    });

  const loadMissing = useEffectEvent(() => {
    if (isFresh || !question) reload();
  });
  useEffect(() => loadMissing(), []);

  return { question, isLoading, isFailed, reload };
}
