import { showError } from '#/components/toasts/toast-facade';
import { isSignedOut } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import type { RequestPayload } from '#/store/answer';
import { modalSagaRecall } from '#/store/recall';
import { request } from '#/store/request';

import { beginSave, hasUnsent, isTheirs, sendLater, trySave } from './unsent';

const NOT_SAVED = 'Chưa lưu được tiến trình học của bạn';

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

/** Whether a save failed only because the server couldn't be reached. It is sent again later. */
export const isLineLost = ({ problem }: Failure) =>
  problem === 'NETWORK_ERROR' || problem === 'TIMEOUT_ERROR' || problem === 'SERVER_AWAY';

/**
 * Declares a request that saves what the learner has earned. A new one doesn't cancel the one before. A
 * failed save is repeated once. If that fails too, the learner sees an error, whatever screen they are on.
 * Unless the server has refused the save, it is sent again later.
 *
 * Set `isEnd` for the end of a lesson or test: before each try, the results that are still unsent are sent.
 */
export const progressRequest = <Data>(
  type: string,
  send: (data: Data) => Promise<ApiResponse>,
  { isEnd }: { isEnd?: boolean } = {},
) =>
  request<SavePayload<Data>>(type, {
    replaces: 'none',
    *run({ data, thing, isQuiet, ...callbacks }): Generator<unknown, void, never> {
      const { onSuccess, onFail, onReplaced, onSentLate } = callbacks;
      const content = JSON.stringify(data);
      const { save, endTries } = beginSave({
        thing: `${type} ${thing ?? content}`,
        content,
        isEnd,
        send: () => send(data as Data),
      });
      yield* modalSagaRecall({
        apiCall: () => trySave(save),
        isAutoReport: false,
        onSuccess(reply) {
          endTries(true);
          // The server can be reached again, so older saves may get through, too.
          if (hasUnsent()) sendLater(0);
          onSuccess?.(reply.data);
        },
        onFail(failure) {
          endTries(false);
          sendLater();
          if (save.isReplaced) {
            onReplaced?.();
            return;
          }
          const isLost = isTheirs(save) && !isSignedOut(failure);
          if (isLost && !isQuiet) showError({ title: NOT_SAVED });
          save.onSentLate = onSentLate;
          onFail?.(failure);
        },
      });
    },
  });
