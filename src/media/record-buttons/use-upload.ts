import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useWhenAwake } from '#/hooks/timers';
import type { Failure } from '#/services/http/types';
import { toFailure, type RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';

export interface UploadProps {
  /**
   * Called with whether a recording is being sent or judged: once when the component mounts, and then at
   * each change.
   */
  onChangeLoadingSpeak?: (isLoading: boolean) => void;
}

interface Callbacks<Result> extends UploadProps {
  onSuccess: (result: Result) => void;
  onFail?: (failure: Failure) => void;
}

/**
 * Sends a recording with the action that `creator` makes: `const [upload, isBusy] = useUpload(…)`. `isBusy`
 * is true from the call of `upload` until `onSuccess` or `onFail` is called, or until it is clear that
 * neither will be.
 */
export function useUpload<Result>(
  creator: (payload: RequestPayload<FormData, Result>) => UnknownAction,
  callbacks: Callbacks<Result>,
) {
  const [send, isSending] = useRequest(creator);
  const [isPacking, setPacking] = useState(false);
  const [isUntold, setUntold] = useState(false);
  const isBusy = isSending || isPacking || isUntold;

  const report = useEffectEvent(() => callbacks.onChangeLoadingSpeak?.(isBusy));
  useEffect(() => report(), [isBusy]);

  // The answer comes seconds after the recording. The component may have rendered again by then, so its
  // latest callbacks are called.
  const host = useRef(callbacks);
  useEffect(() => {
    host.current = callbacks;
  });
  const whenAwake = useWhenAwake();
  function tell(report: () => void) {
    setUntold(true);
    whenAwake(() => {
      setUntold(false);
      report();
    });
  }
  const onSuccess = (result: Result) => tell(() => host.current.onSuccess(result));
  const onFail = (failure: Failure) => tell(() => host.current.onFail?.(failure));

  /** Sends the form that `pack` makes. If `pack` returns undefined, nothing is sent. */
  async function upload(pack: () => Promise<FormData | undefined>) {
    setPacking(true);
    try {
      const data = await pack();
      if (data) send({ data, onSuccess, onFail });
    } catch (error) {
      onFail(toFailure(error));
    }
    setPacking(false);
  }

  return [upload, isBusy] as const;
}
