import type { UnknownAction } from '@reduxjs/toolkit';
import { use, useEffect, useRef, useState, type RefObject } from 'react';
import { useDispatch } from 'react-redux';

import { ScreenThere } from '#/hooks/screen-there';
import { useWhenAwake } from '#/hooks/timers';

import type { RequestPayload } from './answer';

export type Callbacks = Omit<RequestPayload<never, never>, 'data' | 'requester'>;

/** The component that sends a request, and whether it can still use the reply. */
interface Asker {
  isMounted: boolean;
  isScreenThere: () => boolean;
}

const isHere = ({ isMounted, isScreenThere }: Asker) => isMounted && isScreenThere();

/**
 * Sends requests from a component: `const [send, isBusy] = useRequest(storeRating)`. `isBusy` is true until
 * the request succeeds, fails or is replaced by a newer one. Once the learner has left the screen, no
 * callback runs, but a toast still tells them if a request with `isChange` has failed.
 */
export function useRequest<Payload extends Callbacks>(
  creator: (payload: Payload) => UnknownAction,
) {
  const dispatch = useDispatch();
  const [pending, setPending] = useState(0);
  const asker = useRef<Asker>({ isMounted: true, isScreenThere: use(ScreenThere) });

  useEffect(() => {
    const part = asker.current;
    part.isMounted = true;
    return () => {
      part.isMounted = false;
    };
  }, []);

  const send = (payload?: Payload) => {
    let isPending = true;
    const ending =
      <Value>(callback?: (value: Value) => void) =>
      (value: Value) => {
        if (!isHere(asker.current)) return;
        // If `onSuccess` throws an error, `onFail` is called, too.
        if (isPending) setPending((count) => count - 1);
        isPending = false;
        callback?.(value);
      };
    setPending((count) => count + 1);
    const request = {
      ...payload,
      requester: asker,
      onSuccess: ending(payload?.onSuccess),
      onFail: ending(payload?.onFail),
      onReplaced: ending(payload?.onReplaced),
    };
    dispatch(creator(request as unknown as Payload));
  };

  return [send, pending > 0] as const;
}

/**
 * Like `useRequest`, but while a window covers the component, `onSuccess` and `onFail` wait until it has
 * closed. Use it where the reply moves something on, such as a talk.
 */
export function useStepRequest<Payload extends Callbacks>(
  creator: (payload: Payload) => UnknownAction,
) {
  const [send, isBusy] = useRequest(creator);
  const whenAwake = useWhenAwake();

  const late =
    <Value>(callback?: (value: Value) => void) =>
    (value: Value) =>
      whenAwake(() => callback?.(value));
  const sendForStep = (payload?: Payload) =>
    send({
      ...payload,
      onSuccess: late(payload?.onSuccess),
      onFail: late(payload?.onFail),
    } as unknown as Payload);
  return [sendForStep, isBusy] as const;
}

/**
 * Whether the learner has left the screen that sent the request through `useRequest`, so that nobody waits
 * for the reply any more.
 */
export function hasLeft({ requester }: Pick<RequestPayload, 'requester'>) {
  const asker = (requester as RefObject<Asker> | undefined)?.current;
  return asker !== undefined && !isHere(asker);
}
