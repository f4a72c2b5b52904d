import type { Task } from 'redux-saga';
import { call, cancel, spawn } from 'redux-saga/effects';

import type { Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import { toFailure, type Handler, type RequestPayload } from './answer';

interface Request<Payload> {
  /** What the handler receives: the sent payload with its callbacks wrapped. */
  payload: Payload;
  isAnswered: () => boolean;
}

/**
 * Wraps a request's callbacks so that only one of them runs, and only once. An error thrown by a callback is
 * reported and doesn't stop the handler. If `onSuccess` throws, `onFail` runs too, so that the screen isn't
 * left waiting.
 */
function answeredOnce<Payload>(payload: Payload): Request<Payload> {
  const { onSuccess, onFail, onReplaced } = (payload ?? {}) as RequestPayload;
  if (!onSuccess && !onFail && !onReplaced) return { payload, isAnswered: () => false };

  let isAnswered = false;
  const attempt = <Value>(callback: ((value: Value) => void) | undefined, value: Value) => {
    try {
      callback?.(value);
    } catch (error) {
      reportProblem('answer', error);
      return toFailure(error);
    }
  };
  const once =
    <Value>(answerWith: (value: Value) => void) =>
    (value: Value) => {
      if (isAnswered) return;
      isAnswered = true;
      answerWith(value);
    };
  const callbacks = {
    onSuccess: once((result: unknown) => {
      const failure = attempt(onSuccess, result);
      if (failure) attempt(onFail, failure);
    }),
    onFail: once((failure: Failure) => void attempt(onFail, failure)),
    onReplaced: once(() => void attempt(onReplaced, undefined)),
  };
  return { payload: { ...payload, ...callbacks }, isAnswered: () => isAnswered };
}

/** Runs a handler. If it throws an error, that is reported, and only this request fails. */
function* guarded<Payload>(handler: Handler<Payload>, payload: Payload) {
  try {
    yield call(handler, payload);
  } catch (error) {
    reportProblem('worker', error);
    (payload as RequestPayload | undefined)?.onFail?.(toFailure(error));
  }
}

/**
 * Runs a request without cancelling any other. It is spawned, so that an error in it can't end
 * `watchRequests`, which starts all requests.
 */
export function* answerBeside<Payload>(handler: Handler<Payload>, payload: Payload) {
  const request = answeredOnce(payload);
  const running: Task = yield spawn(guarded<Payload>, handler, request.payload) as never;
  return { ...request, running };
}

/**
 * The running requests, one for each lane. The lane is the component that sent the request, or `true` if all
 * components share a lane.
 */
export type Lanes = Map<unknown, Request<unknown> & { running: Task }>;

/** Runs a request, and cancels the older one in its lane. */
export function* takeOver<Payload>(
  lanes: Lanes,
  lane: unknown,
  handler: Handler<Payload>,
  payload: Payload,
): Generator<unknown, void, never> {
  for (const [each, { running }] of lanes) if (!running.isRunning()) lanes.delete(each);
  const older = lanes.get(lane);
  // An answered request isn't cancelled, because it is ending anyway. Besides, the new request may have been
  // sent by the old one's callback, and a saga can't cancel itself.
  if (older && !older.isAnswered()) {
    yield cancel(older.running);
    (older.payload as RequestPayload | undefined)?.onReplaced?.();
  }
  lanes.set(lane, yield* answerBeside(handler, payload));
}
