import { createReducer } from '@reduxjs/toolkit';

import type { PermissionStatus } from '#/platform/microphone/mic-permission';

import { onAppNotActive, onUpdateStatusPermissionMic } from './actions';

interface MicPermission {
  /** Null while unknown: at the start, and whenever the app is in the background. */
  permissionStatusMic: PermissionStatus | null;
}

declare module '#/store/state' {
  interface RootState {
    micPermission: MicPermission;
  }
}

const initialState: MicPermission = { permissionStatusMic: null };

export const micPermissionReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(onUpdateStatusPermissionMic, (state, { payload }) => {
      state.permissionStatusMic = payload.data.permissionStatusMic;
    })
    .addCase(onAppNotActive, (state) => {
      state.permissionStatusMic = null;
    });
});
