import { noteWindow } from '#/components/windows/window-stack';
import type { OtpChannel } from '#/constants/server-codes';
import { settings } from '#/constants/settings';
import { sendFcmToken } from '#/features/account/notifications/requests';
import { clearStage } from '#/features/account/way-in/actions';
import { handleInitEnv } from '#/services/club-env';
import { device } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { beginSession } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import { isSuccess } from '#/store/answer';
import { insist } from '#/store/recall';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { handOverTo } from '#/store/saves/unsent';
import { store } from '#/store/store';

import { responseInfoUser, saveToken } from '../store/actions';
import type { InstallAttribution } from './profile';
import { insistOnWho } from './who-learns';

/* The three requests that return a token: the sign-in, the sign-up and a new password. Before `onSuccess`
   runs, the token is stored, the profile requested and the guest's road cleared. This also happens if the
   screen has closed, so no screen has to do it. */

/**
 * Each of the three requests replaces any of them that is still under way, so that an old token can't
 * overwrite a newer one.
 */
const latestToken = { replaces: 'all', family: 'token' } as const;

/** The statuses after which the sign-in is retried. They mean that the server had an error. */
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

interface SignUp extends DeviceFacts, InstallAttribution {
  phone: string;
  password: string;
  app_name: string;
}

export interface SignInReply {
  /** The learner's access token. */
  Authorization?: string;
}

/** The reply to a sign-up. `description` is a welcome text, which may contain markup. */
export interface SignUpReply {
  token?: string;
  acc_from?: string;
  description?: string;
  [field: string]: unknown;
}

interface NewPassword {
  phone: string;
  type: 'phone';
  pass: string;
  /** How the code was sent. Absent for a code by e-mail. */
  sms_service_provider?: OtpChannel;
}

const thisDevice = () => ({ device_token: GlobalVariable.fcmToken, ...device() });

/**
 * Wraps a request that returns a token. Before it is sent, a guest's unsaved results get a few seconds to
 * arrive, because after a sign-in they would have to wait for the next sign-out. A success without a token
 * counts as a failure.
 */
const demandToken = <Data, Reply>(
  send: (data: Data) => Promise<ApiResponse<Reply>>,
  tokenOf: (reply: Reply) => string | undefined,
) =>
  afterSaves(async (data: Data) => {
    const reply = await send(data);
    if (isSuccess(reply) && !tokenOf(reply.data)) throw { url: reply.url } satisfies Failure;
    return reply;
  });

/** Makes the app and the club use this token for their requests from now on. */
function speakFor(accessToken: string) {
  beginSession();
  GlobalVariable.accessToken = accessToken;
  GlobalVariable.userId = undefined;
  GlobalVariable.app_user_tier = undefined;
  handleInitEnv({ globalVariant: { accessToken, API_URL: settings.API_URL } });
}

/**
 * The profile until the server has said who has signed in. The nulls clear the previous learner's fields.
 */
const UNKNOWN = { id: null, username: null, phone: null, email: null, avatar: null };

function startLearning(token: string) {
  // The sign-in counts as a window that has just closed, so that nothing opens without a press right after
  // it.
  noteWindow();
  speakFor(token);
  store.dispatch(saveToken(token));
  store.dispatch(clearStage());
  store.dispatch(responseInfoUser(UNKNOWN));
  void insistOnWho();
}

const sendSignIn = demandToken(
  (data: SignIn) => api.post<SignInReply>('/auth', { ...data, ...thisDevice() }),
  (reply) => reply?.Authorization,
);

export const login = request('LOGIN', {
  ...latestToken,
  send: sendSignIn,
  retry: insist({ catchOnlyStatus: RETRIED_STATUSES }),
  keep(reply) {
    startLearning(reply.Authorization as string);
    const device_token = GlobalVariable.fcmToken;
    if (device_token) store.dispatch(sendFcmToken({ data: { device_token } }));
  },
});

const sendSignUp = demandToken(
  (data: SignUp) => api.post<SignUpReply>('/usersv/api/v1/user', { ...data, ...thisDevice() }),
  (reply) => reply?.token,
);

export const register = request('REGISTER', {
  ...latestToken,
  send: sendSignUp,
  keep(reply) {
    const token = reply.token as string;
    handOverTo(token);
    startLearning(token);
    store.dispatch(sendFcmToken({ data: { device_token: GlobalVariable.fcmToken } }));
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

/** Sets a new password. This also signs the learner in, so the reply is a new token. */
export const changePasswordWithOTP = request('CHANGE_PASS_WITH_OTP', {
  ...latestToken,
  send: sendNewPassword,
  keep: startLearning,
});
