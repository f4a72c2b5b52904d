import { showError } from '#/components/toasts/toast-facade';
import { GlobalVariable } from '#/services/global-variable';
import { isSignedOut } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import type { RequestPayload } from '#/store/answer';
import { modalSagaRecall } from '#/store/recall';
import { request } from '#/store/request';

const NOT_SAVED = 'Chưa lưu được tiến trình học của bạn';

const SOMEBODY_ELSE: Failure = { problem: 'SESSION_ENDED' };

/**
 * For what a learner has earned in a step that is soon gone: it is sent once more when it fails, and
 * when that fails too the learner is told, on whatever screen.
 */
export const saveProgress = <Data>(send: (data: Data) => Promise<ApiResponse>) =>
  function* save({
    data,
    onSuccess,
    onFail,
  }: RequestPayload<Data>): Generator<unknown, void, never> {
    // A guest who signs in ends no session, yet the account may be another learner's.
    const learner = GlobalVariable.accessToken;
    const isSameLearner = () => GlobalVariable.accessToken === learner;

    yield* modalSagaRecall({
      apiCall: (sent: Data) => (isSameLearner() ? send(sent) : Promise.reject(SOMEBODY_ELSE)),
      dataPassingApi: data,
      isAutoReport: false,
      onSuccess: (reply) => onSuccess?.(reply.data),
      onFail(failure) {
        if (isSameLearner() && !isSignedOut(failure)) showError({ title: NOT_SAVED });
        onFail?.(failure);
      },
    });
  };

/** Declares such a save. None cuts off another. */
export const progressRequest = <Data>(type: string, send: (data: Data) => Promise<ApiResponse>) =>
  request<RequestPayload<Data>>(type, { run: saveProgress(send), replaces: 'none' });
