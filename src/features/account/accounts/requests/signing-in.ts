import { call, put, spawn } from 'redux-saga/effects';

import { afterSaves } from '#/components/saves/after-saves';
import { handOverTo } from '#/components/saves/unsent';
import { noteWindow } from '#/components/windows/window-stack';
import type { OtpChannel } from '#/constants/server-codes';
import { settings } from '#/constants/settings';
import { sendFcmToken } from '#/features/account/notifications/requests';
import { clearStage } from '#/features/account/way-in/actions';
import { handleInitEnv } from '#/services/club-env';
import { device } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import type { ApiResponse, Failure } from '#/services/http/types';
import { isSuccess, type RequestPayload } from '#/store/answer';
import { modalSagaRecall } from '#/store/recall';
import { request } from '#/store/request';

import { responseInfoUser, saveToken } from '../store/actions';
import type { InstallAttribution } from './profile';
import { insistOnWho } from './who-learns';

/*
 * The three ways to a token. The token is kept here, the profile asked for and the guest's road
 * forgotten before `onSuccess` runs, whether or not the screen is still there: a screen has nothing
 * of this left to do.
 */

/** The latest request wins, whichever way it takes: no older token may come after a newer one. */
const latestToken = { replaces: 'all', family: 'token' } as const;

/** Only a server that stumbles is asked again. */
const RETRIED_STATUSES = [500, '500'];

interface DeviceFacts {
  version: string;
  os: string;
  device_name: string;
}

export interface SignIn extends DeviceFacts {
  phone: string;
  password: string;
}

export interface SignUp extends DeviceFacts, InstallAttribution {
  phone: string;
  password: string;
  app_name: string;
}

export interface SignInReply {
  /** The token. */
  Authorization?: string;
}

/** What a sign-up gives besides the token; the welcome text may hold markup. */
export interface SignUpReply {
  token?: string;
  acc_from?: string;
  description?: string;
  [field: string]: unknown;
}

export interface NewPassword {
  phone: string;
  type: 'phone';
  pass: string;
  /** Absent after a code by e-mail. */
  sms_service_provider?: OtpChannel;
}

const thisDevice = () => ({ device_token: GlobalVariable.fcmToken, ...device() });

/** Waits until the guest's results are saved as the guest's. A success without a token is a failure. */
const demandToken = <Data, Reply>(
  send: (data: Data) => Promise<ApiResponse<Reply>>,
  tokenOf: (reply: Reply) => string | undefined,
) =>
  afterSaves(async (data: Data) => {
    const reply = await send(data);
    if (isSuccess(reply) && !tokenOf(reply.data)) throw { url: reply.url } satisfies Failure;
    return reply;
  });

/** From now on the app's requests and the club's are those of whoever holds the token. */
function speakFor(accessToken: string) {
  GlobalVariable.accessToken = accessToken;
  GlobalVariable.userId = undefined;
  handleInitEnv({ globalVariant: { accessToken, API_URL: settings.API_URL } });
}

/** Clears the profile of whoever was here before, until the server has said who has signed in. */
const UNKNOWN = { id: null, username: null, phone: null, email: null, avatar: null };

function* startLearning(token: string) {
  // Whoever has just signed in looks around first.
  noteWindow();
  yield call(speakFor, token);
  yield put(saveToken(token));
  yield put(clearStage());
  yield put(responseInfoUser(UNKNOWN));
  yield spawn(insistOnWho);
}

const sendSignIn = demandToken(
  (data: SignIn) => api.post<SignInReply>('/auth', { ...data, ...thisDevice() }),
  (reply) => reply?.Authorization,
);

export const login = request<RequestPayload<SignIn, SignInReply>>('LOGIN', {
  ...latestToken,
  *run({ data, onSuccess, onFail }): Generator<unknown, void, never> {
    yield* modalSagaRecall({
      apiCall: sendSignIn,
      dataPassingApi: data as SignIn,
      catchOnlyStatus: RETRIED_STATUSES,
      *onSuccess(reply): Generator<unknown, void, never> {
        yield* startLearning(reply.data.Authorization as string);
        const device_token = GlobalVariable.fcmToken;
        if (device_token) yield put(sendFcmToken({ data: { device_token } }));
        onSuccess?.(reply.data);
      },
      onFail,
    });
  },
});

const sendSignUp = demandToken(
  (data: SignUp) => api.post<SignUpReply>('/usersv/api/v1/user', { ...data, ...thisDevice() }),
  (reply) => reply?.token,
);

export const register = request('REGISTER', {
  ...latestToken,
  send: sendSignUp,
  *keep(reply) {
    const token = reply.token as string;
    handOverTo(token);
    yield* startLearning(token);
    yield put(sendFcmToken({ data: { device_token: GlobalVariable.fcmToken } }));
  },
});

const sendNewPassword = demandToken(
  ({ phone, pass, sms_service_provider }: NewPassword) =>
    api.authPutLearn<string>('/usersv/api/v1/user/update-password-with-otp', {
      phone,
      type: 'phone',
      password: pass,
      re_password: pass,
      sms_service_provider,
    }),
  (token) => token,
);

/** The new password signs in as well: answered with the new token. */
export const changePasswordWithOTP = request('CHANGE_PASS_WITH_OTP', {
  ...latestToken,
  send: sendNewPassword,
  keep: startLearning,
});
