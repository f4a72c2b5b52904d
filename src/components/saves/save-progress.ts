import { showError } from '#/components/toasts/toast-facade';
import { isSignedOut } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import type { RequestPayload } from '#/store/answer';
import { modalSagaRecall } from '#/store/recall';
import { request } from '#/store/request';

import { beginSave, hasUnsent, isTheirs, sendLater, trySave } from './unsent';

const NOT_SAVED = 'Chưa lưu được tiến trình học của bạn';

export interface SavePayload<Data> extends RequestPayload<Data> {
  /** After `onFail`: the server has accepted the save all the same. */
  onSentLate?: () => void;
  /**
   * What the save is about, where another one with other data would undo it: only the newer one goes
   * out. Saves with the same data are for the same thing anyway.
   */
  thing?: number | string;
  /** The learner has nothing to lose yet, and is not told of a failure. */
  isQuiet?: boolean;
}

/** The save has not failed for good: it goes out as soon as the server can be reached. */
export const isLineLost = ({ problem }: Failure) =>
  problem === 'NETWORK_ERROR' || problem === 'TIMEOUT_ERROR' || problem === 'SERVER_AWAY';

/**
 * Declares how something is saved that a learner has earned. None cuts off another. It's sent once more
 * when it fails. When that fails too the learner is told, on whatever screen, and it goes out later,
 * wherever they are by then.
 */
export const progressRequest = <Data>(type: string, send: (data: Data) => Promise<ApiResponse>) =>
  request<SavePayload<Data>>(type, {
    replaces: 'none',
    *run({ data, thing, onSuccess, onFail, onSentLate, isQuiet }): Generator<unknown, void, never> {
      const { save, endTries } = beginSave(`${type} ${thing ?? JSON.stringify(data)}`, () =>
        send(data as Data),
      );
      yield* modalSagaRecall({
        apiCall: () => trySave(save),
        isAutoReport: false,
        onSuccess(reply) {
          endTries();
          // Where this one got through, older ones may, too.
          if (hasUnsent()) sendLater(0);
          onSuccess?.(reply.data);
        },
        onFail(failure) {
          const isLost = isTheirs(save) && !save.isReplaced && !isSignedOut(failure);
          if (isLost && !isQuiet) showError({ title: NOT_SAVED });
          save.onSentLate = onSentLate;
          endTries();
          sendLater();
          onFail?.(failure);
        },
      });
    },
  });
