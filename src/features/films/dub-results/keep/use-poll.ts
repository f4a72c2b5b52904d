import type { PayloadActionCreator } from '@reduxjs/toolkit';
import { useRef } from 'react';

import { useTimers } from '#/hooks/timers';
import type { RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';

/** Milliseconds between an answer and the next question. */
const PAUSE = 300;

/**
 * Asks the server again and again, each time once it has answered, until `take` is content with an
 * answer. Ends with its screen, at `stop`, and when it is asked for something else.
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
