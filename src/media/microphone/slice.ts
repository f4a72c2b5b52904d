import { createReducer } from '@reduxjs/toolkit';

import * as actions from './actions';

declare module '#/store/state' {
  interface RootState {
    /** Null while it is not known: at the start, and whenever the app is not in front. */
    micPermission: { permissionStatusMic: actions.MicStatus | null };
  }
}

const initialState: { permissionStatusMic: actions.MicStatus | null } = {
  permissionStatusMic: null,
};

export const micPermissionReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.onUpdateStatusPermissionMic, (state, { payload }) => {
      state.permissionStatusMic = payload.data.permissionStatusMic;
    })
    .addCase(actions.onAppNotActive, (state) => {
      state.permissionStatusMic = null;
    });
});
