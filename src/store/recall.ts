import { currentSession, isSessionOver, isSignedOut } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import { isSuccess, SOMEBODY_ELSE, toFailure, type Retry } from './answer';
import { errorReport } from './error-report';
import { store } from './store';

/** Milliseconds before a failed request is sent again. */
const WAIT = 1000;

interface RecallOptions<Data, Reply> {
  apiCall: (data: Data) => Promise<ApiResponse<Reply>>;
  /** The data that every attempt sends. */
  dataPassingApi?: Data;
  /** May return a promise, which is waited for. */
  onSuccess?: (reply: ApiResponse<Reply>) => unknown;
  onFail?: (failure: Failure) => void;
  /** The number of retries after the first attempt. */
  numberOfRecall?: number;
  /** Whether an error report is sent when the request has failed for good. */
  isAutoReport?: boolean;
  /** When given, only failures with one of these statuses are retried and reported. */
  catchOnlyStatus?: readonly unknown[];
  /** Once this returns true, a failure is neither retried nor reported. */
  isReplaced?: () => boolean;
}

/**
 * Sends a request that the learner can't do without. If it fails, it is retried. If the last attempt fails
 * too, the failure is reported, and `onFail` runs. A request that the server has accepted is never sent
 * again, even if `onSuccess` throws an error. @public
 */
export async function modalSagaRecall<Data, Reply>({
  apiCall,
  dataPassingApi,
  onSuccess,
  onFail,
  numberOfRecall = 1,
  isAutoReport = true,
  catchOnlyStatus = [],
  isReplaced = () => false,
}: RecallOptions<Data, Reply>): Promise<void> {
  const session = currentSession();
  let failure: Failure;
  let report: object;

  for (let left = numberOfRecall; ; left -= 1) {
    let reply: ApiResponse<Reply> | undefined;
    try {
      reply = await apiCall(dataPassingApi as Data);
      failure = reply;
      report = { response: reply };
    } catch (error) {
      failure = toFailure(error);
      report = failure;
    }

    if (reply && isSuccess(reply)) {
      try {
        await onSuccess?.(reply);
        return;
      } catch (error) {
        reportProblem('answer', error);
        failure = toFailure(error);
        report = failure;
        break;
      }
    }
    const isCovered = catchOnlyStatus.length === 0 || catchOnlyStatus.includes(failure.status);
    if (!isCovered || isSignedOut(failure) || isReplaced()) return onFail?.(failure);
    if (left <= 0) break;
    await new Promise((resolve) => setTimeout(resolve, WAIT));
    if (isReplaced()) return onFail?.(failure);
    if (isSessionOver(session)) return onFail?.(SOMEBODY_ELSE);
  }

  if (isAutoReport) store.dispatch(errorReport(report));
  onFail?.(failure);
}

/** Makes the `retry` of a request that is sent once more if it fails. */
export const insist =
  (options: Pick<RecallOptions<void, unknown>, 'catchOnlyStatus'> = {}): Retry =>
  (apiCall, isReplaced) =>
    new Promise((onSuccess, onFail) => {
      void modalSagaRecall({ ...options, apiCall, onSuccess, onFail, isReplaced });
    });
