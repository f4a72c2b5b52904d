import type { PayloadActionCreator } from '@reduxjs/toolkit';
import { call, put, race, take } from 'redux-saga/effects';

import { settings } from '#/constants/settings';
import { clearStage } from '#/features/account/way-in/actions';
import { handleInitEnv } from '#/services/club-env';
import { GlobalVariable } from '#/services/global-variable';
import type { ApiResponse, Failure } from '#/services/http/types';
import { modalSagaRecall } from '#/store/recall';
import { answer, isSuccess, latest, worker, type RequestPayload } from '#/store/requests';

import * as actions from './actions';
import { userEndPoints } from './endpoints';

/** Only a server that stumbles is asked again. */
const RETRIED_STATUSES = [500, '500'];

/** A success that brings no token is none. */
const demandToken =
  <Data, Reply>(
    send: (data: Data) => Promise<ApiResponse<Reply>>,
    tokenOf: (reply: Reply) => string | undefined,
  ) =>
  async (data: Data) => {
    const reply = await send(data);
    if (isSuccess(reply) && !tokenOf(reply.data)) throw { url: reply.url } satisfies Failure;
    return reply;
  };

/** From now on the app's requests and the club's are those of whoever holds the token. */
function speakFor(accessToken: string) {
  GlobalVariable.accessToken = accessToken;
  handleInitEnv({ globalVariant: { accessToken, API_URL: settings.API_URL } });
}

function* startLearning(token: string) {
  yield call(speakFor, token);
  yield put(actions.saveToken(token));
  yield put(clearStage());
  yield put(actions.getProfileUser());
}

function* signIn({ data, onSuccess, onFail }: RequestPayload<actions.SignIn, actions.SignInReply>) {
  yield call(modalSagaRecall<actions.SignIn, actions.SignInReply>, {
    apiCall: demandToken(userEndPoints.login, (reply) => reply?.Authorization),
    dataPassingApi: data as actions.SignIn,
    catchOnlyStatus: RETRIED_STATUSES,
    *onSuccess(reply) {
      yield* startLearning(reply.data.Authorization as string);
      const device_token = GlobalVariable.fcmToken;
      if (device_token) yield put(actions.sendFcmToken({ data: { device_token } }));
      onSuccess?.(reply.data);
    },
    onFail,
  });
}

const signUp = answer(
  demandToken(userEndPoints.register, (reply) => reply?.token),
  {
    *keep(reply) {
      yield* startLearning(reply.token as string);
      yield put(actions.sendFcmToken({ data: { device_token: GlobalVariable.fcmToken } }));
    },
  },
);

/** The new password signs in as well. */
const resetPassword = answer(
  demandToken(userEndPoints.changePassWithOTP, (token) => token),
  {
    *keep(token) {
      yield put(actions.saveToken(token));
      yield call(speakFor, token);
      yield put(clearStage());
      yield put(actions.getProfileUser());
    },
  },
);

const waysToToken = [actions.login, actions.register, actions.changePasswordWithOTP];

/** The latest request wins, whichever way it takes: no older token may come after a newer one. */
const latestToken = <Data, Result>(
  creator: PayloadActionCreator<RequestPayload<Data, Result>>,
  handler: (payload: RequestPayload<Data, Result>) => Generator<unknown, void, never>,
) =>
  latest(creator, function* handle(payload) {
    const others = waysToToken.map(({ type }) => type).filter((type) => type !== creator.type);
    const { newer } = (yield race({ done: call(handler, payload), newer: take(others) })) as {
      newer?: unknown;
    };
    if (newer) payload.onReplaced?.();
  });

/** Every way to a token. The token is kept here, whatever the learner does meanwhile. */
export const signingInSaga = worker(
  latestToken(actions.login, signIn),
  latestToken(actions.register, signUp),
  latestToken(actions.changePasswordWithOTP, resetPassword),
);
