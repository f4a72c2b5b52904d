import { createAction } from '@reduxjs/toolkit';

import { requestAction, type RequestPayload } from '#/store/requests';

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

interface InstallAttribution {
  device_id?: string;
  adjust_network?: string;
  adjust_campaign?: string;
  adjust_tracker_name?: string;
  adjust_id?: string;
}

/** The start-up's profile, or the guest's. The data is not sent. */
export const initState = requestAction<{ os: string; version: string }, ProfileReply>('INIT_STATE');
export const getInfo = requestAction<InstallAttribution, { username?: string }>('GET_INFO');
/** The study reminders that the server keeps for the learner. */
export const getListTopics = requestAction<object, { topics?: string[] }>('GET_LIST_TOPICS');
/** Tells that the app has been in use: for the last ten seconds on the route that shows. */
export const usingApp = createAction<RequestPayload | undefined>('USING_APP');

export const saveToken = createAction<string>('SAVE_TOKEN');
export const responseInfoUser = createAction<ProfileReply>('RESPONSE_INFO_USER');
/** The learner was asked to allow notifications, on a day written "DD-MM-YYYY". */
export const lastDateShowPopupNoti = createAction<{ data: { lastDateShowPopupNoti: string } }>(
  'LAST_DATE_SHOW_POPUP_NOTI',
);
