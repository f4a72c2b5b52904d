import { useEffect, useEffectEvent, useState } from 'react';

import { useShallowEqualSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import { getDataOnboarding } from '../store/actions';

/** Where each question stands in the server's list. */
export const PLACES = { name: 0, level: 1, job: 2, motivation: 3 } as const;

/**
 * A question of the list that all four screens share. Whoever comes without it loads it; `isFresh`
 * does so in any case.
 */
export function useStageQuestion(name: keyof typeof PLACES, { isFresh = false } = {}) {
  const questions = useShallowEqualSelector(({ onboarding }) => onboarding.dataOnboarding);
  const [request, isLoading] = useRequest(getDataOnboarding);
  const [isFailed, setFailed] = useState(false);

  const reload = (onLoaded?: () => void) =>
    request({
      onSuccess: () => {
        setFailed(false);
        onLoaded?.();
      },
      onFail: () => setFailed(true),
    });

  const loadMissing = useEffectEvent(() => {
    if (isFresh || !questions.length) reload();
  });
  useEffect(() => loadMissing(), []);

  return { question: questions[PLACES[name]], isLoading, isFailed, reload };
}
