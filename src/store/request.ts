import { createAction, type PayloadActionCreator } from '@reduxjs/toolkit';
import { delay, take } from 'redux-saga/effects';

import type { ApiResponse, Failure } from '#/services/http/types';

import { answer, type AnswerOptions, type Handler, type RequestPayload } from './answer';
import { answerBeside, takeOver, type Lanes } from './lanes';
import { hasLeft } from './use-request';

interface Manners {
  /**
   * Which earlier requests of its type a newer one takes over from. As a rule those of the same
   * asker, so that two screens, or two bubbles of a chat, never cut each other off. `all` is for
   * answers that do harm when an older one comes last: they go into the store, open a screen or play
   * a sound. `none` is for saves, which are never cut off.
   */
  replaces?: 'own' | 'all' | 'none';
  /** Requests of one family take over from each other, whatever their types. */
  family?: string;
  /**
   * The learner presses for it, to change or to keep something. When it fails after its screen has gone,
   * where its `onFail` is no longer heard, they are told all the same.
   */
  isChange?: boolean;
  /** For a search that goes along with the typing: only the last of a burst is sent. */
  afterPause?: boolean;
}

interface Sent<Data, Reply, Result> extends Manners, AnswerOptions<Data, Reply, Result> {
  send: (data: Data) => Promise<ApiResponse<Reply>>;
}

/** For a request of several steps, or one that `insist`s. */
interface Steps<Payload> extends Manners {
  run: Handler<Payload>;
}

/** A `send` without a parameter takes no data. */
type Given<Data> = unknown extends Data ? void : Data;

type RequestCreator<Data, Result> = PayloadActionCreator<RequestPayload<Given<Data>, Result>>;

/** Milliseconds without a newer request before the server is asked: a pause in typing. */
const PAUSE = 300;

const waiting = (handler: Handler<never>): Handler<never> =>
  function* wait(payload): Generator<unknown, void, never> {
    yield delay(PAUSE);
    yield* handler(payload);
  };

const declarations = new Map<string, Manners & { handler: Handler<never> }>();

/**
 * Declares a request, beside the screen that sends it, and gives the creator of its action:
 *
 *     export const requestLockState = request('REQUEST_LOCK_STATE', {
 *       send: (data: { lesson_id: Id }) => api.get<LockState>('communicate/lock_state', data),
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

/** Messages lie on a higher floor. */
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

/** Answers every request, by the declaration of its type. */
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
