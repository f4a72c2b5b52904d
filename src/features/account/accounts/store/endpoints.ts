/*
 * Describes the account's requests to the server: sign-in, one-time codes, profile, push token,
 * statistics, leaderboard and ratings. Each function in `userEndPoints` picks a path and a method
 * of the HTTP client, renames fields where the server expects other names, and adds facts about
 * the device. The token, device id and push token come from `GlobalVariable` when a request is
 * built, so they must be set before the call. The functions store nothing themselves; callers such
 * as the sign-in saga act on the replies.
 */
import { appVersion } from '#/platform/device';
import { deviceFacts, guestDevice, notificationFact } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api, apiKeepingNulls } from '#/services/http/client';
import type { ApiResponse, Failure } from '#/services/http/types';
import { getCurrentRoute } from '#/services/navigation';
import { localTime } from '#/utils/times';

import type { PhoneRecord } from '../logic/one-time-codes';
import type * as actions from './actions';
import type { ProfileStatistic } from './statistic';

/** A profile is laid over the one that is kept: a null clears its field. */
const profileApi = apiKeepingNulls('data.*');

/**
 * Some paths serve several requests, told apart by the HTTP method. `USER` is posted to for a
 * sign-up, read for the profile, put to change it and deleted to remove the account.
 * `DEVICE_TOKEN` is posted to and deleted in the same way.
 */
const endPoints = {
  LOGIN: '/auth',
  USER: '/usersv/api/v1/user',
  INFO: '/learnfeed/personal',
  SEARCH_PHONE: '/usersv/api/v1/user/search',
  PRE_SIGN_UP: '/usersv/api/v1/user/pre-sign-up',
  SEND_OTP: '/usersv/api/v1/user/send-otp-to-email',
  SEND_OTP_SMS: '/usersv/api/v1/user/send-otp-sms',
  VERIFIER_OTP_SMS: '/usersv/api/v1/user/verify-otp-sms',
  VERIFIER_OTP_MAIL: '/usersv/api/v1/user/verify-otp-email',
  SAVE_HISTORY: '/usersv/api/v1/user/sms-firebase-request-history',
  CHANGE_PASS_WITH_OTP: '/usersv/api/v1/user/update-password-with-otp',
  /** Exactly so: the client knows it as one that may take longer. */
  TRACKING_SMS: 'usersv/api/v1/user/send-otp-all-history',
  UPLOAD_AVATAR: '/usersv/api/v1/avatar',
  DEVICE_TOKEN: '/usersv/api/v1/user/device_token',
  LOGOUT: '/usersv/api/v1/logout',
  GET_LIST_TOPICS: '/personal/notification_topics',
  STATISTIC: '/personal/statistic',
  GET_WORD_STATISTIC: '/personal/word_statistic',
  GET_STRUCTURE_STATISTIC: '/personal/structure_statistic',
  USING_APP: '/personal/using_app',
  CHECK_RATING_APP: '/personal/has_rated_in_app',
  UPDATE_RATING_APP: '/personal/in_app_rating_success',
  UPDATE_RATING_ONBOARD_APP: '/communicate/rate_onboard_flow',
  TESTING: '/aptitude-test',
  LEADERBOARD: '/leaderboard',
  LEADERBOARD_MECHANISM: '/leaderboard/mechanism',
  LEADERBOARD_PROFILE: '/leaderboard/profile',
} as const;

/** How much use one ping reports, in milliseconds: the time between two pings. */
const PING_SPAN = 10_000;

/** The shape of the learner's numbers that this app reads. */
const STATISTIC_VERSION = { api_version: 'v3' };

/**
 * This is a function and not a constant, so that an id set after this module has loaded is still
 * sent.
 */
const device = () => ({ device_id: GlobalVariable.deviceId });
/**
 * Read anew for each request too, because the push token can arrive or change while the app runs.
 */
const pushToken = () => ({ device_token: GlobalVariable.fcmToken });

/** Some paths want to know a guest's device in the address itself. */
const ofGuestDevice = (path: string) =>
  GlobalVariable.accessToken
    ? path
    : `${path}?device_id=${encodeURIComponent(GlobalVariable.deviceId ?? '')}`;

/**
 * Callers pass these functions on by themselves, as in `demandToken(userEndPoints.login, …)`, so
 * they must not rely on `this`.
 */
export const userEndPoints = {
  // The device's own values are spread last and win over fields of the same name in `data`. The
  // sign-in saga treats a success without `Authorization` as a failure.
  login: (data: actions.SignIn) =>
    api.post<actions.SignInReply>(endPoints.LOGIN, {
      ...data,
      ...pushToken(),
      ...device(),
    }),

  // Here the saga looks for the new token in `token`, not in `Authorization`.
  register: (data: actions.SignUp) =>
    api.post<actions.SignUpReply>(endPoints.USER, {
      ...data,
      ...pushToken(),
      ...device(),
    }),

  /** Signs this device out. */
  removeFcmToken: (data: { device_token: string | null }) =>
    api.authPostLearn(endPoints.LOGOUT, data),

  // The reply may carry no record, so callers must allow for undefined.
  searchPhone: (data: { phone: string }) =>
    api.authGetLearn<PhoneRecord | undefined>(endPoints.SEARCH_PHONE, data),

  preSignUp: (data: { phone: string }) =>
    api.authGetLearn<PhoneRecord | undefined>(endPoints.PRE_SIGN_UP, data),

  sendOTP: ({ phone, type }: { phone: string; type?: string }) =>
    api.authPutLearn(endPoints.SEND_OTP, { phone, type }),

  // The fields are named one by one because the server's names differ: `isBrandName` goes out as
  // `is_brandname`.
  sendOTPSMS: ({ phone, action, isBrandName, smsServiceProvider }: actions.CodeRequest) =>
    api.authPutLearn(endPoints.SEND_OTP_SMS, {
      phone,
      action,
      is_brandname: isBrandName,
      sms_service_provider: smsServiceProvider,
    }),

  verifyOTPSMS: (data: actions.CodeCheck) => api.authPutLearn(endPoints.VERIFIER_OTP_SMS, data),

  verifyOTPMail: (data: { phone: string; otp: string }) =>
    api.authPutLearn(endPoints.VERIFIER_OTP_MAIL, data),

  /** Answered with the new token. */
  changePassWithOTP: ({ phone, pass, sms_service_provider }: actions.NewPassword) =>
    api.authPutLearn<string>(endPoints.CHANGE_PASS_WITH_OTP, {
      phone,
      type: 'phone',
      password: pass,
      re_password: pass,
      sms_service_provider,
    }),

  // The verification id travels in the field `type`.
  saveHistory: ({ phone, verification_id }: { phone: string; verification_id: string }) =>
    api.authPutLearn(endPoints.SAVE_HISTORY, { phone, type: verification_id }),

  // `deviceFacts` comes last, so it replaces fields of the same name in `data`.
  requestTrackingSMS: (data: { phone: string; type: string }) =>
    api.post(endPoints.TRACKING_SMS, { ...data, ...deviceFacts }),

  // Goes through `profileApi`, since a null in the reply has to reach the store to clear a field
  // there.
  getInfo: (data?: object) =>
    profileApi.get<actions.ProfileReply>(endPoints.INFO, {
      ...data,
      ...notificationFact(),
      ...guestDevice(),
    }),

  // Reads the profile from another path than `getInfo` and sends `deviceFacts` as well. Nulls are
  // kept here for the same reason.
  getProfileUser: (data?: object) =>
    profileApi.authGetLearn<actions.ProfileReply>(endPoints.USER, {
      ...data,
      ...deviceFacts,
      ...notificationFact(),
      ...guestDevice(),
    }),

  /** A guest has no profile to change. */
  updateProfileUser: (data: object): Promise<ApiResponse> =>
    GlobalVariable.accessToken
      ? api.put(endPoints.USER, data)
      : Promise.reject({} satisfies Failure),

  delete: () => api.authDeleteLearn(endPoints.USER),

  uploadAvatar: (form: FormData) => api.authPostLearn<string>(endPoints.UPLOAD_AVATAR, form),

  sendFcmToken: (data: { device_token: string | null }) =>
    api.authPostLearn(endPoints.DEVICE_TOKEN, data),

  // Takes the push token off the server but leaves the session alone, unlike `removeFcmToken`,
  // which posts to the logout path.
  removeFcmTokenWithoutLogout: () => api.authDeleteLearn(endPoints.DEVICE_TOKEN, pushToken()),

  getListTopic: (data?: object) =>
    api.get<{ topics?: string[] } | undefined>(endPoints.GET_LIST_TOPICS, {
      ...data,
      app_version: appVersion,
    }),

  // The version follows `data`, so a caller can't ask for a shape that the app doesn't read.
  getStatistic: (data?: object) =>
    api.get<ProfileStatistic>(endPoints.STATISTIC, {
      ...data,
      ...STATISTIC_VERSION,
      ...guestDevice(),
    }),

  getWordStatistic: () =>
    api.authGet(endPoints.GET_WORD_STATISTIC, { ...device(), ...STATISTIC_VERSION }),

  getStructureStatistic: () =>
    api.authGet(endPoints.GET_STRUCTURE_STATISTIC, { ...device(), ...STATISTIC_VERSION }),

  /** The league's short table. */
  getLeaderBoard: (data?: object) => api.get(endPoints.LEADERBOARD, { ...data, ...guestDevice() }),

  // Shares its path with `getLeaderBoard`, but goes through `authGet` and sends the device id for
  // every learner.
  requestLeaderboard: (data: object) =>
    api.authGet(endPoints.LEADERBOARD, { ...data, ...device() }),

  requestLeaderboardMechanism: (data: object) =>
    api.authGet(endPoints.LEADERBOARD_MECHANISM, { ...data, ...device() }),

  requestLeaderboardProfile: (data: { user_id: number | string }) =>
    api.authGet(endPoints.LEADERBOARD_PROFILE, { ...data, ...device() }),

  // With a token the request carries no parameters, and even `data` is dropped. Without one, the
  // device id tells the server who is asking.
  checkRatingApp: (data?: object) =>
    api.get<{ has_rated_app?: boolean }>(
      endPoints.CHECK_RATING_APP,
      GlobalVariable.accessToken ? {} : { ...data, ...device() },
    ),

  // `data` comes last here, so a caller can override a device fact. For a guest whose device id is
  // 'a/1', the path ends in '?device_id=a%2F1'.
  updateRatingApp: (data?: object) =>
    api.put(ofGuestDevice(endPoints.UPDATE_RATING_APP), { ...deviceFacts, ...data }),

  updateRatingOnboardApp: (data?: object) =>
    api.post(ofGuestDevice(endPoints.UPDATE_RATING_ONBOARD_APP), { ...deviceFacts, ...data }),

  /** The questions of the placement test. */
  requestTestingUser: () => api.authGet(endPoints.TESTING, { ...device(), is_new_version: true }),

  // Without a `timeStart`, the ping covers the span just past: sent at 10:00:30, it reports
  // 10:00:20 to 10:00:30. The current route is looked up only if no screen is given.
  async usingApp({ timeStart, screen = getCurrentRoute() }: actions.Usage = {}) {
    // The function is async, so this reaches the caller as a rejected promise, like a failed
    // request.
    if (!screen) throw new Error('No screen shows yet.');
    return api.authPut<{ is_show_nudge_in_app_signal?: boolean }>(endPoints.USING_APP, {
      start_time: timeStart ?? localTime(new Date(Date.now() - PING_SPAN)),
      end_time: localTime(),
      screen_type: screen,
    });
  },
};
