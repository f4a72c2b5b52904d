/*
 * Holds at most one tapped push: a new one replaces the last, and clearing sets it back to null.
 */
import { createReducer } from '@reduxjs/toolkit';

import { onClearNoti, onUpdateNotiAction, type PushMessage } from './actions';

interface NotiState {
  notiData: PushMessage | null;
}

/**
 * Adds the slice to the store's type. The key has to match the `noti` that the feature registers.
 */
declare module '#/store/state' {
  interface RootState {
    noti: NotiState;
  }
}

const nothingTapped: NotiState = { notiData: null };

export const notiReducer = createReducer(nothingTapped, (builder) => {
  builder
    .addCase(onUpdateNotiAction, (state, { payload: { data } }) => {
      state.notiData = data.notiData;
    })
    .addCase(onClearNoti, (state) => {
      state.notiData = null;
    });
});
