import { createAction } from '@reduxjs/toolkit';

import type { RouteName } from '#/constants/route-names';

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

/** What the server sends of a profile; a guest's has little more than a name. A null clears its field. */
export type ProfileReply = { [Field in keyof Profile]?: Profile[Field] | null } & {
  app_user_tier?: string | null;
};

/** The answers of the onboarding that the server leads. */
export interface NewProfile {
  name: string;
  age: string;
  source: string;
  motivation: string;
  level: string;
  [answer: string]: unknown;
}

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
