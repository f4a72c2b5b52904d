import { createReducer } from '@reduxjs/toolkit';

import { SCREEN_NAME, type RouteName } from '#/constants/route-names';
import { takeFields } from '#/store/fields';
import { downloadFileAudio } from '#/store/media-version';

import * as actions from './actions';
import type { ProfileStatistic } from './statistic';

interface UserState {
  profile: actions.Profile;
  newProfile: actions.NewProfile;
  /** The token exactly as the server sent it. Empty for a guest. */
  access_token: string;
  statistic: ProfileStatistic;
  /** Whether each of these screens has asked the learner to allow notifications. */
  screensNotification: Partial<Record<RouteName, boolean>>;
  /** The day on which the learner was last asked to allow notifications, written "DD-MM-YYYY". */
  lastDateShowPopupNoti: string | null;
  countShowPermissionNoti: number;
  isAllowNotification: boolean;
  /** Whether the learner has pressed "Bắt đầu" (start) on the map of stages. */
  isFinishOnboard: boolean;
  isShowGuideStruct: boolean;
  /** True until the review of words has been explained to the learner. */
  isFirstShowPractice: boolean;
  /** Whether the learner has seen the rules of the league. */
  isShowPopupRules: boolean;
  /** The version of the sounds that lessons share. Stored once this device has downloaded all of them. */
  cacheVersion: number | string;
}

declare module '#/store/state' {
  interface RootState {
    user: UserState;
  }
}

const initialState: UserState = {
  profile: { name: null, id_club: null, level: '', job: '', motivation: '' },
  newProfile: { name: '', age: '', source: '', motivation: '', level: '' },
  access_token: '',
  statistic: {},
  screensNotification: {
    [SCREEN_NAME.FINISH_LISTEN_SCREEN]: false,
    [SCREEN_NAME.DUBBING_RESULT]: false,
    [SCREEN_NAME.DETAIL_VIDEO_SCREEN]: false,
  },
  lastDateShowPopupNoti: null,
  countShowPermissionNoti: 0,
  isAllowNotification: false,
  isFinishOnboard: false,
  isShowGuideStruct: false,
  isFirstShowPractice: true,
  isShowPopupRules: false,
  cacheVersion: 0,
};

export const userReducer = createReducer(initialState, (builder) => {
  const take = takeFields(initialState);
  builder
    .addCase(actions.saveToken, (state, { payload }) => {
      state.access_token = payload;
    })
    .addCase(actions.responseInfoUser, (state, { payload }) => {
      for (const [field, value] of Object.entries(payload)) {
        state.profile[field] = value ?? initialState.profile[field];
      }
    })
    .addCase(actions.updateIdClub, (state, { payload }) => {
      state.profile.id_club = payload.data.id_club;
    })
    .addCase(actions.onboardingAnswerLevel, (state, { payload }) => {
      state.profile.level = payload.level;
    })
    .addCase(actions.onboardingAnswerJob, (state, { payload }) => {
      state.profile.job = payload.job;
    })
    .addCase(actions.onboardingAnswerMotivation, (state, { payload }) => {
      state.profile.motivation = payload.motivation;
    })
    .addCase(actions.updateNewProfile, (state, { payload }) => {
      Object.assign(state.newProfile, payload);
    })
    .addCase(actions.updateStatistic, (state, { payload }) => {
      state.statistic = payload.data ?? {};
    })
    .addCase(downloadFileAudio, (state, { payload }) => {
      state.cacheVersion = payload;
    })
    .addCase(actions.lastDateShowPopupNoti, (state, { payload }) => {
      state.lastDateShowPopupNoti = payload.data.lastDateShowPopupNoti;
      state.countShowPermissionNoti += 1;
    })
    .addCase(actions.updateScreensNotification, (state, { payload }) => {
      Object.assign(state.screensNotification, payload.data);
    })
    .addCase(actions.updateStatusNotification, take('isAllowNotification'))
    .addCase(actions.finishOnboard, take('isFinishOnboard'))
    .addCase(actions.showGuideStruct, take('isShowGuideStruct'))
    .addCase(actions.updateShowPractice, (state, { payload }) => {
      state.isFirstShowPractice = payload.data.isFirstShowPractice;
    })
    .addCase(actions.updateFirstShow, (state, { payload }) => {
      Object.assign(state, payload.data);
    });
});
