import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';

import type { Failure } from '#/services/http/types';
import { toFailure, type RequestPayload } from '#/store/requests';
import { useRequest } from '#/store/use-request';

export interface UploadProps {
  /** The recording is on its way, or the server is at it. */
  onChangeLoadingSpeak?: (isLoading: boolean) => void;
}

interface Callbacks<Result> {
  onSuccess: (result: Result) => void;
  onFail?: (failure: Failure) => void;
}

/**
 * Sends a recording with the action that `creator` makes: `const [upload, isBusy] = useUpload(…)`.
 * Busy from the moment there is something to send until the answer, or until another recording has
 * taken over.
 */
export function useUpload<Result>(
  creator: (payload: RequestPayload<FormData, Result>) => UnknownAction,
  { onChangeLoadingSpeak }: UploadProps,
) {
  const [send, isSending] = useRequest(creator);
  const [isPacking, setPacking] = useState(false);
  const isBusy = isSending || isPacking;

  const report = useEffectEvent(() => onChangeLoadingSpeak?.(isBusy));
  useEffect(() => report(), [isBusy]);

  /** Without a form there is nothing to send. */
  async function upload(pack: () => Promise<FormData | undefined>, callbacks: Callbacks<Result>) {
    setPacking(true);
    try {
      const data = await pack();
      if (data) send({ data, ...callbacks });
    } catch (error) {
      callbacks.onFail?.(toFailure(error));
    }
    setPacking(false);
  }

  return [upload, isBusy] as const;
}
