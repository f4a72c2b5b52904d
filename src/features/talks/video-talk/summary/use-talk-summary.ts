import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useRequest } from '#/store/use-request';

import type { FinishedTalk } from '../route-params';
import { requestProduceVideoSummary, type ProduceVideoSummary } from './requests';

/**
 * Loads the result of a talk, and loads it again whenever the learner returns to the screen, because
 * repeating a lesson changes the result.
 */
export function useTalkSummary(
  { lesson_detail_id, conversation_id }: FinishedTalk,
  is_onboard_lesson?: boolean,
) {
  const [request, isBusy] = useRequest(requestProduceVideoSummary);
  const [summary, setSummary] = useState<ProduceVideoSummary>();
  const [hasFailed, setFailed] = useState(false);

  const load = () =>
    request({
      data: { lesson_detail_id, conversation_id, is_onboard_lesson },
      onSuccess: (reply) => setSummary(reply ?? {}),
      onFail: () => setFailed(true),
    });
  const onFocus = useEffectEvent(load);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);

  return {
    /** Kept if a later request fails. */
    summary,
    isLoading: isBusy || (!summary && !hasFailed),
    load,
  };
}
