import { call } from 'redux-saga/effects';

import { currentSession, isSessionOver } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import { asChange, asTold } from './newest-choice';
import { prepareCheck, type Shape } from './reply-shape';

/**
 * The payload of every request action. One of the three callbacks runs when the request has ended. If
 * `onSuccess` throws an error, `onFail` runs as well.
 */
export interface RequestPayload<Data = void, Result = unknown> {
  data?: Data;
  onSuccess?: (result: Result) => void;
  onFail?: (failure: Failure) => void;
  /** Called instead of the other callbacks when a newer request has replaced this one. */
  onReplaced?: () => void;
  /** The component that sent the request. `useRequest` sets it. */
  requester?: unknown;
}

/** The saga that carries out a request and runs its callbacks. */
export type Handler<Payload> = (payload: Payload) => Generator<unknown, void, never>;

export const isSuccess = ({ status }: Pick<ApiResponse, 'status'>) => Number(status) === 200;

/**
 * Turns anything that was thrown into what `onFail` receives. An error's text becomes the `cause`, because a
 * `message` may be shown to the learner.
 */
export const toFailure = (error: unknown): Failure =>
  error === null || typeof error !== 'object' || error instanceof Error
    ? { cause: String(error) }
    : error;

/**
 * What `onFail` receives if somebody has signed in or out since the request was sent, such as a learner after
 * a guest. The reply would be about the wrong person.
 */
export const SOMEBODY_ELSE: Failure = { problem: 'SESSION_ENDED' };

type Send<Data, Reply> = (data: Data) => Promise<ApiResponse<Reply>>;

/**
 * The subjects that a request reads or changes, such as 'profile'. Naming them keeps an old reply from
 * undoing the learner's newer choice.
 */
export interface Concerns {
  /**
   * The subject of the reply. If the learner changes it before the reply comes, the request is sent again.
   */
  tellsOf?: string;
  /** The subject that the request changes. */
  changes?: string;
}

/** Wraps `send` so that a reply can't undo the learner's newer choice. */
export function sendFor<Data, Reply>(send: Send<Data, Reply>, { tellsOf, changes }: Concerns) {
  const told = tellsOf ? asTold(tellsOf, send) : send;
  return changes ? asChange(changes, told) : told;
}

export interface AnswerOptions<Data, Reply, Result> extends Concerns {
  /**
   * The expected shape of the reply's `data`. A success with another shape is reported and goes to `onFail`.
   */
  shape?: Shape;
  /** Passes refusals to `onSuccess` as well: the screen checks the reply's `status` itself. */
  isJudgedByScreen?: boolean;
  /** Picks what `onSuccess` receives. Default: the reply's `data`. */
  give?: (reply: ApiResponse<Reply>) => Result;
  /**
   * A saga that runs before `onSuccess`, even when the screen has closed. It usually puts the data into the
   * store.
   */
  keep?: (data: Reply) => Generator<unknown, void, never>;
  /** A saga that runs after `onSuccess`, so that `onSuccess` still sees the old state of the store. */
  keepAfter?: (
    data: Reply,
    payload: RequestPayload<Data, Result>,
  ) => Generator<unknown, void, never>;
}

/**
 * Makes the handler of an ordinary request, which isn't retried if it fails. The `status` in the reply's
 * body decides whether `onSuccess` or `onFail` runs.
 */
export function answer<Data, Reply, Result = Reply>(
  send: (data: Data) => Promise<ApiResponse<Reply>>,
  options: AnswerOptions<Data, Reply, Result> = {},
): Handler<RequestPayload<Data, Result> | undefined> {
  const { shape, isJudgedByScreen, give, keep, keepAfter } = options;
  const ask = sendFor(send, options);
  return function* handle(payload = {}) {
    const { data, onSuccess, onFail } = payload;
    const session = currentSession();
    const check = shape && prepareCheck(shape);
    let reply: ApiResponse<Reply>;
    try {
      reply = yield call(ask, data as Data) as never;
      if (check && isSuccess(reply)) yield call(check, reply);
      if (isSessionOver(session)) throw SOMEBODY_ELSE;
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
