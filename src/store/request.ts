import { createAction, type Middleware, type PayloadActionCreator } from '@reduxjs/toolkit';

import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import { answer, toFailure, type AnswerOptions, type Handler, type RequestPayload } from './answer';
import { hasLeft } from './use-request';

interface Manners {
  /**
   * Which earlier requests of its type a new one replaces. By default (`own`) those of the same component,
   * so that two screens or two chat bubbles don't replace each other's requests. `all` is for replies that
   * fill the store, open a screen or play a sound, because an older one must never come last. `none` is for
   * requests whose replies all count, such as saves.
   */
  replaces?: 'own' | 'all' | 'none';
  /** Requests of one family replace each other, whatever their types. */
  family?: string;
  /**
   * Set when the learner's press changes or saves something. If it fails after the screen has closed, and
   * `onFail` no longer runs, an error toast still tells them.
   */
  isChange?: boolean;
  /** Debounces the request: waits for a pause in typing, then sends only the latest one. */
  afterPause?: boolean;
}

interface Sent<Data, Reply, Result> extends Manners, AnswerOptions<Data, Reply, Result> {
  send: (data: Data) => Promise<ApiResponse<Reply>>;
}

/** A request with its own handler, because it waits for something else or judges its reply in another way. */
interface Handled<Payload> extends Manners {
  run: Handler<NonNullable<Payload>>;
}

/** The type of a request's `data`. It is void if `send` has no parameter. */
type Given<Data> = unknown extends Data ? void : Data;

type RequestCreator<Data, Result> = PayloadActionCreator<RequestPayload<Given<Data>, Result>>;

interface Declaration extends Manners {
  family: string;
  handler: Handler<RequestPayload>;
}

const declarations = new Map<unknown, Declaration>();

/**
 * Declares a request and returns its action creator. Declare it beside the screen that sends it:
 *
 *     export const requestLockState = request('REQUEST_LOCK_STATE', {
 *       send: (data: { lesson_id: Id }) =>
 *         api.get<LockState>('communicate/practice_lesson_lock_state', data),
 *     });
 */
export function request<Payload>(
  type: string,
  handled: Handled<Payload>,
): PayloadActionCreator<Payload>;
export function request<Data, Reply, Result = Reply>(
  type: string,
  sent: Sent<Data, Reply, Result>,
): RequestCreator<Data, Result>;
export function request(type: string, how: Handled<never> | Sent<never, unknown, unknown>) {
  const handler = ('run' in how ? how.run : answer(how.send, how)) as Handler<RequestPayload>;
  declarations.set(type, { family: type, ...how, handler });
  return createAction<RequestPayload>(type);
}

let tellLearner: (failure: Failure) => void = () => {};

/**
 * Sets the function that shows a failure to the learner. It is handed in because this folder may not import
 * the toasts.
 */
export function setFailureTeller(tell: typeof tellLearner) {
  tellLearner = tell;
}

/**
 * Wraps a request's callbacks so that only the first one that is called runs. An error thrown by a callback is
 * reported. If `onSuccess` throws, `onFail` runs too, so that the screen isn't left waiting. If a change fails
 * after its screen has closed, the learner is told.
 */
function answeredOnce(payload: RequestPayload, isChange = false) {
  let isAnswered = false;
  const once =
    <Value>(answerWith: (value: Value) => void) =>
    (value: Value) => {
      if (isAnswered) return;
      isAnswered = true;
      answerWith(value);
    };
  const attempt = <Value>(callback: ((value: Value) => void) | undefined, value: Value) => {
    try {
      callback?.(value);
    } catch (error) {
      reportProblem('answer', error);
      return toFailure(error);
    }
  };
  function fail(failure: Failure) {
    attempt(payload.onFail, failure);
    if (isChange && hasLeft(payload)) tellLearner(failure);
  }
  return {
    ...payload,
    onSuccess: once((result: unknown) => {
      const failure = attempt(payload.onSuccess, result);
      if (failure) fail(failure);
    }),
    onFail: once(fail),
    onReplaced: once<void>(() => void attempt(payload.onReplaced, undefined)),
  };
}

/** A request that hasn't ended yet. A newer one may replace it. */
interface Waiting {
  family: string;
  requester?: unknown;
  onReplaced: () => void;
}

/** How long a pause in typing must last before a debounced request is sent, in milliseconds. */
const PAUSE = 300;

/** Carries out the requests whose actions are dispatched. */
export const requests: Middleware = () => {
  const waiting = new Set<Waiting>();

  async function carryOut(
    { handler, family, isChange, afterPause }: Declaration,
    sent: RequestPayload,
  ) {
    const isReplaced = () => !waiting.has(request);
    const request = { ...answeredOnce(sent, isChange), family, isReplaced };
    waiting.add(request);
    try {
      if (afterPause) await new Promise((resolve) => setTimeout(resolve, PAUSE));
      if (isReplaced()) return;
      const coming = handler(request);
      // A request that waits for nothing ends before its `dispatch` returns.
      const end = typeof coming === 'function' ? coming : await coming;
      // It leaves the set first, so that a request that its callbacks send doesn't replace it.
      if (waiting.delete(request)) end();
    } catch (error) {
      waiting.delete(request);
      reportProblem('request', error);
      request.onFail(toFailure(error));
    }
  }

  return (next) => (action) => {
    const result = next(action);
    const { type, payload = {} } = action as { type: string; payload?: RequestPayload };
    const declaration = declarations.get(type);
    if (!declaration) return result;

    const { family, replaces = 'own' } = declaration;
    const isOlder = (each: Waiting) =>
      each.family === family && (replaces === 'all' || each.requester === payload.requester);
    const older = replaces === 'none' ? [] : [...waiting].filter(isOlder);
    void carryOut(declaration, payload);
    for (const each of older) if (waiting.delete(each)) each.onReplaced();
    return result;
  };
};
