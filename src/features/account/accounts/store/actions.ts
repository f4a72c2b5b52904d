import { createAction } from '@reduxjs/toolkit';

import type { RouteName } from '#/constants/route-names';
import type { OtpChannel } from '#/constants/server-codes';
import { requestAction, type RequestPayload } from '#/store/requests';

import type { OtpPurpose } from '../logic/one-time-codes';
import type { ProfileStatistic } from './statistic';

/** The profile as the server last sent it, over the learner's onboarding answers. */
export interface Profile {
  id?: number;
  username?: string;
  name: string | null;
  phone?: string;
  email?: string;
  avatar?: string;
  level: string;
  /** The age group. */
  job: string;
  /** Joined by ",". */
  motivation: string;
  id_club: number | string | null;
  [field: string]: unknown;
}

/** What the server sends of a profile; a guest's has little more than a name. */
export type ProfileReply = Partial<Profile> & { app_user_tier?: string | null };

/** The answers of the onboarding that the server leads. */
export interface NewProfile {
  name: string;
  age: string;
  source: string;
  motivation: string;
  level: string;
  [answer: string]: unknown;
}

interface InstallAttribution {
  device_id?: string;
  adjust_network?: string;
  adjust_campaign?: string;
  adjust_tracker_name?: string;
  adjust_id?: string;
}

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

export interface CodeRequest {
  phone: string;
  action: OtpPurpose;
  isBrandName: boolean;
  smsServiceProvider: OtpChannel;
}

export interface CodeCheck {
  phone: string;
  otp: string;
  action: OtpPurpose;
  sms_service_provider: OtpChannel;
}

/*
 * The three ways to a token. The worker keeps it, asks for the profile and forgets the guest's road
 * before `onSuccess` runs, and does so whether or not the screen is still there: a screen has nothing
 * of this left to do.
 */
export const login = requestAction<SignIn, SignInReply>('LOGIN');
export const register = requestAction<SignUp, SignUpReply>('REGISTER');
/** Answered with the new token. */
export const changePasswordWithOTP = requestAction<NewPassword, string>('CHANGE_PASS_WITH_OTP');

export const searchPhone = requestAction<{ phone: string }>('SEARCH_PHONE');
export const preSignUp = requestAction<{ phone: string }>('PRE_SIGN_UP');
/** A code by e-mail. */
export const sendOTP = requestAction<{ phone: string; type?: string }>('SEND_OTP');
export const saveHistory = requestAction<{ phone: string; verification_id: string }>(
  'SAVE_HISTORY',
);
export const sendSmsOTP = requestAction<CodeRequest>('SEND_SMS_OTP');
export const verifyOTPSMS = requestAction<CodeCheck>('VERIFY_OTP_SMS');
export const verifyOTPMail = requestAction<{ phone: string; otp: string }>('VERIFY_OTP_MAIL');

/** The start-up's profile, or the guest's. The data is not sent. */
export const initState = requestAction<{ os: string; version: string }, ProfileReply>('INIT_STATE');
export const getInfo = requestAction<InstallAttribution, { username?: string }>('GET_INFO');
export const getProfileUser = createAction<RequestPayload<object, ProfileReply> | undefined>(
  'GET_PROFILE',
);
/** Profile and statistics together. */
export const getProfileScreenData = requestAction<object>('GET_PROFILE_SCREEN_DATA');
export const updateProfileUser = requestAction<object>('UPDATE_PROFILE');
/** Marks the account for deletion; the learner is still signed in. */
export const deleteUser = requestAction('DELETE_USER');
/** A form with the picture as "file"; answered with the new avatar. */
export const uploadAvatar = requestAction<FormData, string>('UPLOAD_AVATAR');
export const getStatistic = requestAction<object, ProfileStatistic>('GET_STATISTIC');
export const getWordStatistic = requestAction('GET_WORD_STATISTIC');
export const getStructureStatistic = requestAction('GET_STRUCTURE_STATISTIC');

/** The study reminders that the server keeps for the learner. */
export const getListTopics = requestAction<object, { topics?: string[] }>('GET_LIST_TOPICS');
export const sendFcmToken = requestAction<{ device_token: string | null }>('SEND_FCM_TOKEN');
/** Signs this device out on the server. */
export const removeFcmToken = requestAction<{ device_token: string | null }>('REMOVE_FCM_TOKEN');
/** No notifications any more; the learner stays signed in. */
export const removeFcmTokenWithoutLogout = createAction<RequestPayload | undefined>(
  'REMOVE_FCM_TOKEN_WITHOUT_LOGOUT',
);

/** Local times are written "YYYY-MM-DD HH:mm:ss". */
export interface Usage {
  timeStart?: string;
  screen?: string;
}
/** Tells that the app has been in use: for the last ten seconds on the route that shows. */
export const usingApp = createAction<RequestPayload<Usage> | undefined>('USING_APP');

/** A change of league waits to be shown where it has a `rank_id`. */
export interface LeaderboardReply {
  move_rank_popup?: { rank_id?: number };
  [part: string]: unknown;
}

export const requestLeaderboardMechanism = requestAction<object>('REQUEST_LEADERBOARD_MECHANISM');
export const requestLeaderboard = requestAction<object, LeaderboardReply | undefined>(
  'REQUEST_LEADERBOARD',
);
export const requestLeaderboardProfile = requestAction<{ user_id: number | string }>(
  'REQUEST_LEADERBOARD_PROFILE',
);

export const saveToken = createAction<string>('SAVE_TOKEN');
export const responseInfoUser = createAction<ProfileReply>('RESPONSE_INFO_USER');
export const updateStatistic = createAction<{ data?: ProfileStatistic }>('UPDATE_STATISTIC');
export const updateNewProfile = createAction<Partial<NewProfile>>('UPDATE_NEW_PROFILE');
export const updateIdClub = createAction<{ data: Pick<Profile, 'id_club'> }>('UPDATE_ID_CLUB');
export const onboardingAnswerLevel =
  createAction<Pick<Profile, 'level'>>('ONBOARDING_ANSWER_LEVEL');
export const onboardingAnswerJob = createAction<Pick<Profile, 'job'>>('ONBOARDING_ANSWER_JOB');
export const onboardingAnswerMotivation = createAction<Pick<Profile, 'motivation'>>(
  'ONBOARDING_ANSWER_MOTIVATION',
);

/** The learner was asked to allow notifications, on a day written "DD-MM-YYYY". */
export const lastDateShowPopupNoti = createAction<{ data: { lastDateShowPopupNoti: string } }>(
  'LAST_DATE_SHOW_POPUP_NOTI',
);
/** The prompt for notifications was offered on these screens. */
export const updateScreensNotification = createAction<{
  data: Partial<Record<RouteName, boolean>>;
}>('UPDATE_SCREENS_NOTIFICATION');
export const updateStatusNotification = createAction<{
  data: { isAllowNotification?: boolean };
}>('UPDATE_STATUS_NOTIFICATION');
export const finishOnboard = createAction<{ data: { isFinishOnboard?: boolean } }>(
  'FINISH_ONBOARD',
);
export const showGuideStruct = createAction<{ data: { isShowGuideStruct?: boolean } }>(
  'SHOW_GUIDE_STRUCT',
);
export const updateShowPractice = createAction<{ data: { isFirstShowPractice: boolean } }>(
  'UPDATE_SHOW_PRACTICE',
);
/** Flags for what is shown but once, such as `isShowPopupRules`. */
export const updateFirstShow = createAction<{ data: Record<string, boolean> }>('UPDATE_FIRST_SHOW');

/** A friend's nudge waits for the learner on the Learn tab. */
export const updateShowIconNoti = createAction<{ data: { isShowIconNoti: boolean } }>(
  'UPDATE_SHOW_ICON_NOTI',
);
