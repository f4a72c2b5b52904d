import { draft } from '#/services/http/client';
import { isSignedOut } from '#/services/http/session';
import type { ApiResponse } from '#/services/http/types';

import { isSuccess, toFailure, type RequestPayload } from '../answer';
import { request } from '../request';
import { deliver, REPLACED } from './sending';
import type { Save } from './unsent';

let tellLearner = () => {};

/** Sets the function that tells the learner that their progress isn't saved yet. */
export function setUnsavedTeller(tell: typeof tellLearner) {
  tellLearner = tell;
}

export interface SavePayload<Data> extends RequestPayload<Data> {
  /** Like `onSuccess`. Called if the server accepts the save after `onFail` has been called. */
  onSentLate?: (result: unknown) => void;
  /**
   * Names what is saved. An unsent save is dropped when a newer one from the same request has the same
   * `thing`, because it would undo the newer one. Without a `thing`, a save is dropped only if a newer one
   * has the same data.
   */
  thing?: number | string;
  /**
   * Shows no error toast when the save fails. Use it if `onFail` tells the learner, or if they needn't know.
   */
  isQuiet?: boolean;
}

/**
 * Declares a request that saves what the learner has earned. `send` must start it before its first `await`,
 * and do nothing else, because each try calls it again. The save is repeated until the server has accepted or
 * refused it. If that takes too long, the learner sees an error, whatever screen they are on.
 *
 * Set `isEnd` for the end of a lesson or test: the results that are still unsent go first. `changes` names
 * the subject that the save changes, as in `asChange`.
 */
export const progressRequest = <Data>(
  type: string,
  send: (data: Data) => Promise<ApiResponse>,
  options: Pick<Save, 'isEnd' | 'changes'> = {},
) =>
  request<SavePayload<Data>>(type, {
    replaces: 'none',
    async run({ data, thing, isQuiet, ...callbacks }) {
      const { onSuccess, onFail, onReplaced, onSentLate } = callbacks;
      const hearLate = (reply: ApiResponse) => isSuccess(reply) && onSentLate?.(reply.data);
      try {
        const save = {
          ...options,
          thing: `${type} ${thing ?? JSON.stringify(data)}`,
          compose: () => draft(() => send(data as Data)),
        };
        const reply = await deliver(save, hearLate);
        if (!isSuccess(reply)) throw reply;
        return () => onSuccess?.(reply.data);
      } catch (error) {
        const failure = toFailure(error);
        return () => {
          if (failure === REPLACED) return onReplaced?.();
          if (!isQuiet && !isSignedOut(failure)) tellLearner();
          onFail?.(failure);
        };
      }
    },
  });
