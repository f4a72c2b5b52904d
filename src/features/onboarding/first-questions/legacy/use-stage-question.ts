import { useEffect, useEffectEvent, useState } from 'react';

import { useShallowEqualSelector } from '#/store/selectors';
import { store } from '#/store/store';
import { useRequest } from '#/store/use-request';

import { getDataOnboarding } from './requests';

/** Where each question stands in the server's list. */
const PLACES = { name: 0, level: 1, job: 2, motivation: 3 } as const;

/** The events of the job and the level rely on exactly three answers, in their order. */
export const ANSWERS = 3;

/**
 * A question of the list that all four screens share. Whoever comes without it loads it; `isFresh`
 * does so in any case.
 */
export function useStageQuestion(name: keyof typeof PLACES, { isFresh = false } = {}) {
  const questions = useShallowEqualSelector(({ onboarding }) => onboarding.dataOnboarding);
  const [request, isLoading] = useRequest(getDataOnboarding);
  const [isFailed, setFailed] = useState(false);
  const question = questions[PLACES[name]];

  const reload = (onLoaded?: () => void) =>
    request({
      onSuccess: () => {
        // The server may have sent none.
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
