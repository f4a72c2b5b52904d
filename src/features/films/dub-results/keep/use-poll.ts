import type { PayloadActionCreator } from '@reduxjs/toolkit';
import { useRef } from 'react';

import { useTimers } from '#/hooks/timers';
import type { RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';

/** How long to wait after a reply before the next request, in milliseconds. */
const PAUSE = 300;

/**
 * Repeats a request until `take` returns true for a reply. Each request waits for the reply to the last one.
 * Polling stops when `stop` is called, when `poll` is called again, and when the screen closes.
 */
export function usePoll<Data, Result>(request: PayloadActionCreator<RequestPayload<Data, Result>>) {
  const [ask] = useRequest<RequestPayload<Data, Result>>(request);
  const after = useTimers();
  const current = useRef<object>(undefined);

  function poll(data: Data, take: (result: Result) => boolean) {
    const mine = {};
    current.current = mine;
    const goOn = () => void after(PAUSE, send);
    const send = () => {
      if (current.current !== mine) return;
      ask({
        data,
        onSuccess(result) {
          if (current.current === mine && !take(result)) goOn();
        },
        onFail: goOn,
      });
    };
    send();
  }
  const stop = () => {
    current.current = undefined;
  };
  return [poll, stop] as const;
}
