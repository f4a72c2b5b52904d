import { call, delay, put } from 'redux-saga/effects';

import { currentSession, isSessionOver, isSignedOut } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import {
  isSuccess,
  sendFor,
  SOMEBODY_ELSE,
  toFailure,
  type AnswerOptions,
  type Concerns,
  type Handler,
  type RequestPayload,
} from './answer';
import { errorReport } from './error-report';

type Steps = Generator<unknown, void, never>;

/** Milliseconds before a failed request is sent again. */
const WAIT = 1000;

interface RecallOptions<Data, Reply> {
  apiCall: (data: Data) => Promise<ApiResponse<Reply>>;
  /** The data that every attempt sends. */
  dataPassingApi?: Data;
  /** May be a saga, which is run to its end. */
  onSuccess?: (reply: ApiResponse<Reply>) => unknown;
  onFail?: (failure: Failure) => void;
  /** The number of retries after the first attempt. */
  numberOfRecall?: number;
  /** Whether an error report is sent when the request has failed for good. */
  isAutoReport?: boolean;
  /** When given, only failures with one of these statuses are retried and reported. */
  catchOnlyStatus?: readonly unknown[];
}

/**
 * Sends a request that the learner can't do without. If it fails, it is retried. If the last attempt fails
 * too, the failure is reported, and `onFail` runs. A request that the server has accepted is never sent
 * again, even if `onSuccess` throws an error.
 */
export function* modalSagaRecall<Data, Reply>({
  apiCall,
  dataPassingApi,
  onSuccess,
  onFail,
  numberOfRecall = 1,
  isAutoReport = true,
  catchOnlyStatus = [],
}: RecallOptions<Data, Reply>): Steps {
  const session = currentSession();
  let failure: Failure;
  let report: object;

  for (let left = numberOfRecall; ; left -= 1) {
    let reply: ApiResponse<Reply> | undefined;
    try {
      reply = (yield call(apiCall, dataPassingApi as Data)) as ApiResponse<Reply>;
      failure = reply;
      report = { response: reply };
    } catch (error) {
      failure = toFailure(error);
      report = failure;
    }

    if (reply && isSuccess(reply)) {
      try {
        if (onSuccess) yield call(onSuccess, reply);
        return;
      } catch (error) {
        reportProblem('answer', error);
        failure = toFailure(error);
        report = failure;
        break;
      }
    }
    const isCovered = catchOnlyStatus.length === 0 || catchOnlyStatus.includes(failure.status);
    if (!isCovered || isSignedOut(failure)) {
      onFail?.(failure);
      return;
    }
    if (left <= 0) break;
    yield delay(WAIT);
    if (isSessionOver(session)) {
      onFail?.(SOMEBODY_ELSE);
      return;
    }
  }

  if (isAutoReport) yield put(errorReport(report));
  onFail?.(failure);
}

type Insisted<Data, Reply, Result> = Concerns &
  Pick<AnswerOptions<Data, Reply, Result>, 'give' | 'keep'>;

/** Makes the handler of a request that is retried if it fails: `request('LOAD', { run: insist(send) })`. */
export const insist = <Data, Reply, Result = Reply>(
  send: (data: Data) => Promise<ApiResponse<Reply>>,
  { give, keep, ...concerns }: Insisted<Data, Reply, Result> = {},
): Handler<RequestPayload<Data, Result>> => {
  const ask = sendFor(send, concerns);
  return function* handle({ data, onSuccess, onFail }): Steps {
    yield* modalSagaRecall({
      apiCall: ask,
      dataPassingApi: data,
      *onSuccess(reply): Steps {
        if (keep) yield* keep(reply.data);
        onSuccess?.(give ? give(reply) : (reply.data as unknown as Result));
      },
      onFail,
    });
  };
};
