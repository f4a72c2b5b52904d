import { createAction, type PayloadActionCreator } from '@reduxjs/toolkit';
import { delay, take } from 'redux-saga/effects';

import type { ApiResponse, Failure } from '#/services/http/types';

import { answer, type AnswerOptions, type Handler, type RequestPayload } from './answer';
import { answerBeside, takeOver, type Lanes } from './lanes';
import { hasLeft } from './use-request';

interface Manners {
  /**
   * Which earlier requests of its type a new one replaces. By default (`own`) those of the same component,
   * so that two screens or two chat bubbles don't cancel each other's requests. `all` is for replies that
   * fill the store, open a screen or play a sound, because an older one must never come last. `none` is for
   * requests that must never be cancelled, such as saves.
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

/** A request that brings its own handler, such as one that is retried (`insist`). */
interface Steps<Payload> extends Manners {
  run: Handler<Payload>;
}

/** The type of a request's `data`. It is void if `send` has no parameter. */
type Given<Data> = unknown extends Data ? void : Data;

type RequestCreator<Data, Result> = PayloadActionCreator<RequestPayload<Given<Data>, Result>>;

/** How long a pause in typing must last before a debounced request is sent, in milliseconds. */
const PAUSE = 300;

const waiting = (handler: Handler<never>): Handler<never> =>
  function* wait(payload): Generator<unknown, void, never> {
    yield delay(PAUSE);
    yield* handler(payload);
  };

const declarations = new Map<string, Manners & { handler: Handler<never> }>();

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
  steps: Steps<Payload>,
): PayloadActionCreator<Payload>;
export function request<Data, Reply, Result = Reply>(
  type: string,
  sent: Sent<Data, Reply, Result>,
): RequestCreator<Data, Result>;
export function request(type: string, how: Steps<never> | Sent<never, unknown, unknown>) {
  const handler = 'run' in how ? how.run : answer(how.send, how);
  declarations.set(type, { ...how, handler: how.afterPause ? waiting(handler) : handler });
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

const toldAnywhere = (payload: RequestPayload = {}): RequestPayload => ({
  ...payload,
  onFail(failure) {
    payload.onFail?.(failure);
    if (hasLeft(payload)) tellLearner(failure);
  },
});

const isDeclared = ({ type }: { type: string }) => declarations.has(type);

/** The root saga. It runs the declared handler of each request that is dispatched. */
export function* watchRequests(): Generator<unknown, void, never> {
  const families = new Map<string, Lanes>();
  while (true) {
    const { type, payload: sent }: { type: string; payload: never } = yield take(
      isDeclared,
    ) as never;
    const { handler, replaces = 'own', family = type, isChange } = declarations.get(type)!;
    const payload = (isChange ? toldAnywhere(sent) : sent) as never;
    if (replaces === 'none') {
      yield* answerBeside(handler, payload);
      continue;
    }
    const lanes = families.get(family) ?? new Map();
    families.set(family, lanes);
    const { requester } = (payload ?? {}) as RequestPayload;
    yield* takeOver(lanes, replaces === 'all' || requester, handler, payload);
  }
}
