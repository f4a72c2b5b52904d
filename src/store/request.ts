import { createAction, type PayloadActionCreator } from '@reduxjs/toolkit';
import { spawn, take } from 'redux-saga/effects';

import type { ApiResponse } from '#/services/http/types';

import { modalSagaRecall } from './recall';
import {
  afterPause,
  answer,
  answeredOnce,
  declared,
  guarded,
  takeOver,
  type AnswerOptions,
  type Handler,
  type Lanes,
  type RequestPayload,
} from './requests';

interface Manners {
  /**
   * Which earlier requests of its type a newer one takes over from. As a rule those of the same
   * asker, so that two screens, or two bubbles of a chat, never cut each other off. `all` is for
   * answers that do harm when an older one comes last: they go into the store, open a screen or play
   * a sound. `none` is for saves, which are never cut off.
   */
  replaces?: 'own' | 'all' | 'none';
  /** For a search that goes along with the typing: only the last of a burst is sent. */
  afterPause?: boolean;
}

interface Sent<Data, Reply, Result> extends Manners, AnswerOptions<Data, Reply, Result> {
  send: (data: Data) => Promise<ApiResponse<Reply>>;
}

/** For what a learner can't do without: sent again when it fails, and reported when that fails too. */
interface Insisting<Data, Reply, Result> extends Manners {
  send: (data: Data) => Promise<ApiResponse<Reply>>;
  isTriedAgain: true;
  give?: (reply: ApiResponse<Reply>) => Result;
  keep?: (data: Reply) => Generator<unknown, void, never>;
}

/** For a request of several steps. */
interface Steps<Payload> extends Manners {
  run: Handler<Payload>;
}

interface Declaration extends Manners {
  handle: Handler<never>;
}

const declarations = new Map<string, Declaration>();

/** A `send` without a parameter takes no data. */
type Given<Data> = unknown extends Data ? void : Data;

type RequestCreator<Data, Result> = PayloadActionCreator<RequestPayload<Given<Data>, Result>>;

function insist<Data, Reply, Result>({ send, keep, give }: Insisting<Data, Reply, Result>) {
  return function* handle({
    data,
    onSuccess,
    onFail,
  }: RequestPayload<Data, unknown>): Generator<unknown, void, never> {
    yield* modalSagaRecall({
      apiCall: send,
      dataPassingApi: data,
      *onSuccess(reply): Generator<unknown, void, never> {
        if (keep) yield* keep(reply.data);
        onSuccess?.(give ? give(reply) : reply.data);
      },
      onFail,
    });
  };
}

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
  sent: Insisting<Data, Reply, Result> | Sent<Data, Reply, Result>,
): RequestCreator<Data, Result>;
export function request(
  type: string,
  how: Steps<never> | Insisting<never, unknown, unknown> | Sent<never, unknown, unknown>,
) {
  const handle =
    'run' in how ? how.run : 'isTriedAgain' in how ? insist(how) : answer(how.send, how);
  declarations.set(type, { ...how, handle });
  declared.add(type);
  return createAction<RequestPayload>(type);
}

/** Answers every request, by the declaration of its type. */
export function* watchRequests(): Generator<unknown, void, never> {
  const lanesOf = new Map<string, Lanes>();
  while (true) {
    const action = (yield take(({ type }: { type: string }) => declarations.has(type))) as {
      type: string;
      payload: never;
    };
    const { handle, replaces = 'own', ...manners } = declarations.get(action.type) as Declaration;
    const handler = manners.afterPause ? afterPause(handle) : handle;
    if (replaces === 'none') {
      yield spawn(guarded, handler as Handler<unknown>, answeredOnce(action.payload).payload);
      continue;
    }
    const lanes = lanesOf.get(action.type) ?? new Map();
    lanesOf.set(action.type, lanes);
    const { requester } = (action.payload ?? {}) as RequestPayload;
    yield* takeOver(
      lanes,
      replaces === 'all' || requester,
      handler as Handler<unknown>,
      action.payload,
    );
  }
}
