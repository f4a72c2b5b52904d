import type { Task } from 'redux-saga';
import { call, cancel, spawn } from 'redux-saga/effects';

import type { Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import { toFailure, type Handler, type RequestPayload } from './answer';

interface Request<Payload> {
  /** As its handler gets it. */
  payload: Payload;
  isAnswered: () => boolean;
}

/**
 * Sees to it that one of the three callbacks runs, once. A callback that throws is reported and
 * stops no worker; a failing `onSuccess` still ends in `onFail`, so that the screen isn't left
 * waiting.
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

/** A handler that throws is reported and ends; the watcher and the other handlers go on. */
function* guarded<Payload>(handler: Handler<Payload>, payload: Payload) {
  try {
    yield call(handler, payload);
  } catch (error) {
    reportProblem('worker', error);
    (payload as RequestPayload | undefined)?.onFail?.(toFailure(error));
  }
}

/** Lets a request run beside all others. It is spawned: nothing that fails in it ends the watcher. */
export function* answerBeside<Payload>(handler: Handler<Payload>, payload: Payload) {
  const request = answeredOnce(payload);
  const running: Task = yield spawn(guarded<Payload>, handler, request.payload) as never;
  return { ...request, running };
}

/** What runs, by lane. */
export type Lanes = Map<unknown, Request<unknown> & { running: Task }>;

/** Within a lane, the latest request wins: the handler of an older one stops where it is. */
export function* takeOver<Payload>(
  lanes: Lanes,
  lane: unknown,
  handler: Handler<Payload>,
  payload: Payload,
): Generator<unknown, void, never> {
  for (const [each, { running }] of lanes) if (!running.isRunning()) lanes.delete(each);
  const older = lanes.get(lane);
  // One that has been answered ends by itself. It may be its own callback that asks again, and no
  // handler can be cancelled from within.
  if (older && !older.isAnswered()) {
    yield cancel(older.running);
    (older.payload as RequestPayload | undefined)?.onReplaced?.();
  }
  lanes.set(lane, yield* answerBeside(handler, payload));
}
