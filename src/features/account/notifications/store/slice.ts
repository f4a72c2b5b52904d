import { createReducer } from '@reduxjs/toolkit';

import {
  onClearNoti,
  onUpdateNotiAction,
  updateStatusPost,
  type FeedStatusReply,
  type PushMessage,
} from './actions';

interface NotiState {
  notiData: PushMessage | null;
  dataStatus: FeedStatusReply | null;
}

declare module '#/store/state' {
  interface RootState {
    noti: NotiState;
  }
}

const initialState: NotiState = { notiData: null, dataStatus: null };

export const notiReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(onUpdateNotiAction, (state, { payload: { data } }) => {
      state.notiData = data.notiData;
    })
    .addCase(onClearNoti, (state) => {
      state.notiData = null;
    })
    .addCase(updateStatusPost, (state, { payload: { data } }) => {
      state.dataStatus = data.dataStatus;
    });
});
