import { createAction } from '@reduxjs/toolkit';

import type { RouteName } from '#/constants/route-names';

import type { ProfileStatistic } from './statistic';

/** The learner's profile as the server last sent it, together with their answers in the onboarding. */
export interface Profile {
  id?: number;
  username?: string;
  name: string | null;
  phone?: string;
  email?: string;
  avatar?: string;
  level: string;
  /** Whether the learner is a pupil, a student or an employee. It is sent to the server as "age". */
  job: string;
  /** Why the learner learns English: the codes of their answers, joined by ",". */
  motivation: string;
  id_club: number | string | null;
  [field: string]: unknown;
}

/**
 * The profile in a reply from the server. A guest's profile has little more than a name. A null clears the
 * stored field.
 */
export type ProfileReply = { [Field in keyof Profile]?: Profile[Field] | null } & {
  app_user_tier?: string | null;
};

/** The learner's answers in the newer onboarding. Those of the older one are part of the profile. */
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

/** Stores the day on which the learner was last asked to allow notifications, written "DD-MM-YYYY". */
export const lastDateShowPopupNoti = createAction<{ data: { lastDateShowPopupNoti: string } }>(
  'LAST_DATE_SHOW_POPUP_NOTI',
);
/** Stores that the learner has been asked on these screens to allow notifications. */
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
/** Sets flags for what is shown only once, such as `isShowPopupRules`. */
export const updateFirstShow = createAction<{ data: Record<string, boolean> }>('UPDATE_FIRST_SHOW');

/** Sets whether the Learn tab shows that a friend's nudge is waiting there. */
export const updateShowIconNoti = createAction<{ data: { isShowIconNoti: boolean } }>(
  'UPDATE_SHOW_ICON_NOTI',
);
