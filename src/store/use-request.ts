import type { UnknownAction } from '@reduxjs/toolkit';
import { use, useEffect, useRef, useState, type RefObject } from 'react';
import { useDispatch } from 'react-redux';

import { ScreenThere } from '#/hooks/screen-there';
import { useWhenAwake } from '#/hooks/timers';

import type { RequestPayload } from './answer';

export type Callbacks = Omit<RequestPayload<never, never>, 'data' | 'requester'>;

/** Who asks: a part of a screen. */
interface Asker {
  isMounted: boolean;
  isScreenThere: () => boolean;
}

const isHere = ({ isMounted, isScreenThere }: Asker) => isMounted && isScreenThere();

/**
 * A request from a screen: `const [send, isBusy] = useRequest(storeRating)`. Busy ends with the
 * answer, with the failure, and when a newer request takes over. Once the learner has left the screen,
 * none of its callbacks runs; the failure of a change is told anyway.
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
    const ending =
      <Value>(callback?: (value: Value) => void) =>
      (value: Value) => {
        if (!isHere(asker.current)) return;
        setPending((count) => count - 1);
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

/** The same for what a reply leads on, such as a talk: one that comes under a window waits until that has gone. */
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

/** Whether the learner has left the screen that has asked through `useRequest`: nobody there waits any more. */
export function hasLeft({ requester }: Pick<RequestPayload, 'requester'>) {
  const asker = (requester as RefObject<Asker> | undefined)?.current;
  return asker !== undefined && !isHere(asker);
}
