import { createReducer } from '@reduxjs/toolkit';

import type { PermissionStatus } from '#/platform/microphone/mic-permission';

import { onAppNotActive, onUpdateStatusPermissionMic } from './actions';

interface MicPermission {
  /** Null while it is not known: at the start, and whenever the app is not in front. */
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
