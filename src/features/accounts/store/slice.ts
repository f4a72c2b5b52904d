import { createReducer } from '@reduxjs/toolkit';

import { downloadFileAudio } from '#/store/media-version';

import * as actions from './actions';

export interface UserState {
  profile: actions.Profile;
  /** Exactly as the server gave it; empty for a guest. */
  access_token: string;
  /** The day of the last prompt for notifications, written "DD-MM-YYYY". */
  lastDateShowPopupNoti: string | null;
  countShowPermissionNoti: number;
  /** Version of the shared sounds that are on the device. */
  cacheVersion: number | string;
}

declare module '#/store/state' {
  interface RootState {
    user: UserState;
  }
}

const initialState: UserState = {
  profile: { name: null, id_club: null, level: '', job: '', motivation: '' },
  access_token: '',
  lastDateShowPopupNoti: null,
  countShowPermissionNoti: 0,
  cacheVersion: 0,
};

export const userReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.saveToken, (state, { payload }) => {
      state.access_token = payload;
    })
    .addCase(actions.responseInfoUser, (state, { payload }) => {
      Object.assign(state.profile, payload);
    })
    .addCase(downloadFileAudio, (state, { payload }) => {
      state.cacheVersion = payload;
    })
    .addCase(actions.lastDateShowPopupNoti, (state, { payload }) => {
      state.lastDateShowPopupNoti = payload.data.lastDateShowPopupNoti;
      state.countShowPermissionNoti += 1;
    });
});
