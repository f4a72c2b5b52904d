import { createAction } from '@reduxjs/toolkit';
import type { Task } from 'redux-saga';
import { call, cancel, delay, fork, spawn, take } from 'redux-saga/effects';

import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import { prepareCheck, type Shape } from './reply-shape';

/** The payload of every request action. Exactly one of the three callbacks runs. */
export interface RequestPayload<Data = void, Result = unknown> {
  data?: Data;
  onSuccess?: (result: Result) => void;
  onFail?: (failure: Failure) => void;
  /** A newer request of the same type has taken over: the answer to this one is not coming. */
  onReplaced?: () => void;
  /** Who asks: `useRequest` names its screen. Only some workers tell requesters apart. */
  requester?: unknown;
}

/** The creator of a request action: `requestAction<Data, Result>('GET_CAMPAIGN')`. */
export const requestAction = <Data = void, Result = unknown>(type: string) =>
  createAction<RequestPayload<Data, Result>>(type);

type Creator<P> = { type: string } & ((...args: never[]) => { payload: P });
export type Handler<P> = (payload: P) => Generator<unknown, void, never>;
type Worker = () => Generator<unknown, void, never>;

interface Request<P> {
  /** As its handler gets it. */
  payload: P;
  isAnswered: () => boolean;
}

/**
 * Sees to it that one of the three callbacks runs, once. A callback that throws is reported and
 * stops no worker; a failing `onSuccess` still ends in `onFail`, so that the screen isn't left
 * waiting.
 */
export function answeredOnce<P>(payload: P): Request<P> {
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

/** A handler that throws is reported and ends; its watcher and the other handlers go on. */
export function* guarded<P>(handler: Handler<P>, payload: P) {
  try {
    yield call(handler, payload);
  } catch (error) {
    reportProblem('worker', error);
    (payload as RequestPayload | undefined)?.onFail?.(toFailure(error));
  }
}

/** The types that `request` has declared. Their own watcher answers them. */
export const declared = new Set<string>();

const undeclared =
  ({ type }: { type: string }) =>
  (action: { type: string }) =>
    action.type === type && !declared.has(type);

export type Lanes = Map<unknown, Request<unknown> & { running: Task }>;

/**
 * Within a lane, the latest request wins: the handler of an older one stops where it is. What runs
 * is spawned, so that nothing that fails in it ends the watcher.
 */
export function* takeOver<P>(lanes: Lanes, lane: unknown, handler: Handler<P>, payload: P) {
  for (const [each, { running }] of lanes) if (!running.isRunning()) lanes.delete(each);
  const older = lanes.get(lane);
  // One that has been answered ends by itself. It may be its own callback that asks again, and no
  // handler can be cancelled from within.
  if (older && !older.isAnswered()) {
    yield cancel(older.running);
    (older.payload as RequestPayload | undefined)?.onReplaced?.();
  }
  const request = answeredOnce(payload);
  const running: Task = yield spawn(guarded<P>, handler, request.payload) as never;
  lanes.set(lane, { ...request, running });
}

const latestIn = <P>(
  laneOf: (payload: P) => unknown,
  creator: Creator<P>,
  handler: Handler<P>,
): Worker =>
  function* watch() {
    const lanes: Lanes = new Map();
    while (true) {
      const { payload }: { payload: P } = yield take(undeclared(creator)) as never;
      yield* takeOver(lanes, laneOf(payload), handler, payload);
    }
  };

/** The latest request of a type wins, whoever sent it. */
export const latest = <P>(creator: Creator<P>, handler: Handler<P>) =>
  latestIn(() => 'all', creator, handler);

/** The latest request of each screen wins: screens that ask for the same don't cut each other off. */
export const latestOfEach = <P>(creator: Creator<P>, handler: Handler<P>) =>
  latestIn((payload) => (payload as RequestPayload | undefined)?.requester, creator, handler);

/** Every request of a type runs to its end, side by side. */
export function every<P>(creator: Creator<P>, handler: Handler<P>): Worker {
  return function* watch() {
    while (true) {
      const { payload }: { payload: P } = yield take(undeclared(creator)) as never;
      yield fork(guarded<P>, handler, answeredOnce(payload).payload);
    }
  };
}

/** Milliseconds without a newer request before the server is asked: a pause in typing. */
const PAUSE = 300;

/** For a search that goes along with the typing: with `latest`, only the last of a burst is sent. */
export const afterPause = <P>(handler: Handler<P>): Handler<P> =>
  function* wait(payload): Generator<unknown, void, never> {
    yield delay(PAUSE);
    yield* handler(payload);
  };

/** One feature's worker, made of its watchers: where one fails, the others go on. */
export const worker = (...watchers: Worker[]): Worker =>
  function* run() {
    for (const watcher of watchers) yield spawn(watcher);
  };

export const isSuccess = (reply: ApiResponse) => Number(reply.status) === 200;

/** What `onFail` gets for something that was thrown. An error's text is no `message` to show. */
export const toFailure = (error: unknown): Failure =>
  error === null || typeof error !== 'object' || error instanceof Error
    ? { cause: String(error) }
    : error;

export interface AnswerOptions<Data, Reply, Result> {
  /** A success whose `data` is of another shape is reported, and goes to `onFail`. */
  shape?: Shape;
  /** `onSuccess` gets refusals too: the screen judges the reply's `status` itself. */
  isJudgedByScreen?: boolean;
  /** What `onSuccess` gets; the reply's `data` when absent. */
  give?: (reply: ApiResponse<Reply>) => Result;
  /** Steps between the reply and `onSuccess`: what must happen whether or not a screen listens. */
  keep?: (data: Reply) => Generator<unknown, void, never>;
  /** Steps after `onSuccess`, which still finds the store as it was. */
  keepAfter?: (
    data: Reply,
    payload: RequestPayload<Data, Result>,
  ) => Generator<unknown, void, never>;
}

/**
 * The handler of most requests: one attempt, judged by the body's `status`, answered through the
 * callbacks.
 */
export function answer<Data, Reply, Result = Reply>(
  send: (data: Data) => Promise<ApiResponse<Reply>>,
  { shape, isJudgedByScreen, give, keep, keepAfter }: AnswerOptions<Data, Reply, Result> = {},
): Handler<RequestPayload<Data, Result> | undefined> {
  return function* handle(payload = {}) {
    const { data, onSuccess, onFail } = payload;
    const check = shape && prepareCheck(shape);
    let reply: ApiResponse<Reply>;
    try {
      reply = yield call(send, data as Data) as never;
      if (check && isSuccess(reply)) yield call(check, reply);
    } catch (error) {
      if (error instanceof Error) reportProblem('request', error);
      onFail?.(toFailure(error));
      return;
    }
    if (!isSuccess(reply) && !isJudgedByScreen) {
      onFail?.(reply);
      return;
    }
    if (keep) yield call(keep, reply.data);
    onSuccess?.(give ? give(reply) : (reply.data as unknown as Result));
    if (keepAfter) yield call(keepAfter, reply.data, payload);
  };
}
