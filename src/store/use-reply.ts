import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';

import type { RequestPayload } from './answer';
import { useRequest } from './use-request';

/**
 * Loads the data that a screen shows, as soon as `isDue` is true. Loaded data stays visible while it is
 * loaded again, even if that fails. Pass `frame` to the `ScreenContent` around the data.
 */
export function useReply<Data, Reply>(
  request: (payload: RequestPayload<Data, Reply>) => UnknownAction,
  data: Data,
  isDue = true,
) {
  const [send, isBusy] = useRequest(request);
  /** The reply is wrapped in a record because it may itself be undefined. */
  const [found, setFound] = useState<{ reply: Reply }>();
  const [hasFailed, setFailed] = useState(false);

  const load = (): void =>
    send({
      data,
      onSuccess: (reply) => setFound({ reply }),
      // If somebody else has signed in since, the data is loaded again for them.
      onFail: ({ problem }) => (problem === 'SESSION_ENDED' ? load() : setFailed(true)),
    });
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    if (isDue) loadNow();
  }, [isDue]);

  return {
    reply: found?.reply,
    isBusy,
    // `isFailed` is also true while the reply loads, but `ScreenContent` checks `isLoading` first.
    frame: { isLoading: !found && (isBusy || !hasFailed), isFailed: !found, onReload: load },
  };
}
