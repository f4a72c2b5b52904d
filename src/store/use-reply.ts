import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';

import type { RequestPayload } from './answer';
import { useRequest } from './use-request';

/**
 * What a screen shows, loaded when it opens, or whenever it becomes due. Once it has come it stays in
 * sight. `frame` is for the `ScreenContent` around it.
 */
export function useReply<Data, Reply>(
  request: (payload: RequestPayload<Data, Reply>) => UnknownAction,
  data: Data,
  isDue = true,
) {
  const [send, isBusy] = useRequest(request);
  const [reply, setReply] = useState<Reply>();
  const [hasFailed, setFailed] = useState(false);

  const load = () => send({ data, onSuccess: setReply, onFail: () => setFailed(true) });
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    if (isDue) loadNow();
  }, [isDue]);

  const isFailed = !reply && hasFailed && !isBusy;
  return { reply, isBusy, frame: { isLoading: !reply && !isFailed, isFailed, onReload: load } };
}
