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
  /** Whether a newer request has replaced this one. Set while the request is carried out. */
  isReplaced?: () => boolean;
}

/** What happens at the end of a request: changes of the store, and the call of a callback. */
type Ending = () => void;

/**
 * Carries out a request: waits for all that it needs, and returns what is to happen then. That never runs if
 * a newer request has replaced this one meanwhile. So whatever changes something belongs in there, and not
 * behind an `await`.
 */
export type Handler<Payload> = (payload: Payload) => Promise<Ending> | Ending;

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

/** Sends a request again if it fails, but only until `isReplaced` returns true. */
export type Retry = <Reply>(
  send: () => Promise<ApiResponse<Reply>>,
  isReplaced?: () => boolean,
) => Promise<ApiResponse<Reply>>;

export interface AnswerOptions<Data, Reply, Result> {
  /** Set to `insist()` for a request that the learner can't do without. */
  retry?: Retry;
  /**
   * The subject of the reply, such as 'profile'. If the learner changes it before the reply comes, the
   * request is sent again, so that an old reply never undoes a newer choice.
   */
  tellsOf?: string;
  /** The subject that the request changes. */
  changes?: string;
  /**
   * The expected shape of the reply's `data`. A success with another shape is reported and goes to `onFail`.
   */
  shape?: Shape;
  /** Passes refusals to `onSuccess` as well: the screen checks the reply's `status` itself. */
  isJudgedByScreen?: boolean;
  /** Picks what `onSuccess` receives. Default: the reply's `data`. */
  give?: (reply: ApiResponse<Reply>) => Result;
  /** Runs before `onSuccess`, even when the screen has closed. It usually puts the data into the store. */
  keep?: (data: Reply) => void;
  /** Runs after `onSuccess`, so that `onSuccess` still sees the old state of the store. */
  keepAfter?: (data: Reply, payload: RequestPayload<Data, Result>) => void;
}

/**
 * Makes the handler of an ordinary request. The `status` in the reply's body decides whether `onSuccess` or
 * `onFail` runs.
 */
export function answer<Data, Reply, Result = Reply>(
  send: (data: Data) => Promise<ApiResponse<Reply>>,
  options: AnswerOptions<Data, Reply, Result> = {},
): Handler<RequestPayload<Data, Result>> {
  const { retry, tellsOf, changes, shape, isJudgedByScreen, give, keep, keepAfter } = options;
  const told = tellsOf ? asTold(tellsOf, send) : send;
  const fetchReply = changes ? asChange(changes, told) : told;

  return async function handle(payload) {
    const { data, onSuccess, onFail, isReplaced } = payload;
    const session = currentSession();
    const check = shape && prepareCheck(shape);
    const fetchOnce = () => fetchReply(data as Data);
    let reply: ApiResponse<Reply>;
    try {
      reply = await (retry ? retry(fetchOnce, isReplaced) : fetchOnce());
      if (check && isSuccess(reply) && !isReplaced?.()) await check(reply);
    } catch (error) {
      return () => {
        if (error instanceof Error) reportProblem('request', error);
        onFail?.(toFailure(error));
      };
    }
    return () => {
      if (isSessionOver(session)) return onFail?.(SOMEBODY_ELSE);
      if (!isSuccess(reply) && !isJudgedByScreen) return onFail?.(reply);
      keep?.(reply.data);
      onSuccess?.(give ? give(reply) : (reply.data as unknown as Result));
      keepAfter?.(reply.data, payload);
    };
  };
}
