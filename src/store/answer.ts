import { call } from 'redux-saga/effects';

import { GlobalVariable } from '#/services/global-variable';
import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import { asChange, asTold } from './newest-choice';
import { prepareCheck, type Shape } from './reply-shape';

/** The payload of every request action. Exactly one of the three callbacks runs. */
export interface RequestPayload<Data = void, Result = unknown> {
  data?: Data;
  onSuccess?: (result: Result) => void;
  onFail?: (failure: Failure) => void;
  /** A newer request of the same type has taken over: the answer to this one is not coming. */
  onReplaced?: () => void;
  /** Who asks: `useRequest` names its screen. */
  requester?: unknown;
}

/** The steps that answer a request. */
export type Handler<Payload> = (payload: Payload) => Generator<unknown, void, never>;

export const isSuccess = (reply: ApiResponse) => Number(reply.status) === 200;

/** What `onFail` gets for something that was thrown. An error's text is no `message` to show. */
export const toFailure = (error: unknown): Failure =>
  error === null || typeof error !== 'object' || error instanceof Error
    ? { cause: String(error) }
    : error;

/** What became of a guest's request, once a learner has signed in: it tells of somebody else. */
export const SOMEBODY_ELSE: Failure = { problem: 'SESSION_ENDED' };

type Send<Data, Reply> = (data: Data) => Promise<ApiResponse<Reply>>;

const aboutSameLearner =
  <Data, Reply>(send: Send<Data, Reply>): Send<Data, Reply> =>
  async (data) => {
    const { accessToken } = GlobalVariable;
    const isSame = () => accessToken === GlobalVariable.accessToken;
    try {
      const reply = await send(data);
      if (isSame()) return reply;
    } catch (error) {
      if (isSame()) throw error;
    }
    throw SOMEBODY_ELSE;
  };

/** What a request has to do with the learner's choices. */
export interface Concerns {
  /** It tells of this. When the learner has changed that since it was asked, it's asked anew. */
  tellsOf?: string;
  /** It changes this. */
  changes?: string;
}

/** Sends so that the reply undoes no newer choice, and reaches nobody but the one who has asked. */
export function sendFor<Data, Reply>(send: Send<Data, Reply>, { tellsOf, changes }: Concerns) {
  const told = tellsOf ? asTold(tellsOf, send) : send;
  return aboutSameLearner(changes ? asChange(changes, told) : told);
}

export interface AnswerOptions<Data, Reply, Result> extends Concerns {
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
  options: AnswerOptions<Data, Reply, Result> = {},
): Handler<RequestPayload<Data, Result> | undefined> {
  const { shape, isJudgedByScreen, give, keep, keepAfter } = options;
  const ask = sendFor(send, options);
  return function* handle(payload = {}) {
    const { data, onSuccess, onFail } = payload;
    const check = shape && prepareCheck(shape);
    let reply: ApiResponse<Reply>;
    try {
      reply = yield call(ask, data as Data) as never;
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
