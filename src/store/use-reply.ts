import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';

import { SOMEBODY_ELSE, type RequestPayload } from './answer';
import { useRequest } from './use-request';

/**
 * What a screen shows, loaded when it opens, or whenever it becomes due. Once it has come it stays in
 * sight, also while it loads anew, or fails to. `frame` is for the `ScreenContent` around it.
 */
export function useReply<Data, Reply>(
  request: (payload: RequestPayload<Data, Reply>) => UnknownAction,
  data: Data,
  isDue = true,
) {
  const [send, isBusy] = useRequest(request);
  /** A good reply may be without data, or say null. */
  const [found, setFound] = useState<{ reply: Reply }>();
  const [hasFailed, setFailed] = useState(false);

  const load = (): void =>
    send({
      data,
      onSuccess: (reply) => setFound({ reply }),
      // Whoever has signed in since wants to see their own.
      onFail: (failure) => (failure === SOMEBODY_ELSE ? load() : setFailed(true)),
    });
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    if (isDue) loadNow();
  }, [isDue]);

  return {
    reply: found?.reply ?? undefined,
    isBusy,
    // While it loads, the frame shows that first.
    frame: { isLoading: !found && (isBusy || !hasFailed), isFailed: !found, onReload: load },
  };
}
