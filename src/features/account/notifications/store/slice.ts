/*
 * Holds the tapped push, the last feed status and the index of the playing post. Each action
 * replaces one field as a whole and leaves the others alone.
 */
import { createReducer } from '@reduxjs/toolkit';

import {
  onClearNoti,
  onUpdateNotiAction,
  updatePlayingIndex,
  updateStatusPost,
  type FeedStatusReply,
  type PushMessage,
} from './actions';

interface NotiState {
  notiData: PushMessage | null;
  dataStatus: FeedStatusReply | null;
  playingIndex: number | null;
}

/**
 * Types this state as `noti`, the same key under which the feature registers the reducer. Rename
 * both together, or selectors would read undefined.
 */
declare module '#/store/state' {
  interface RootState {
    noti: NotiState;
  }
}

const initialState: NotiState = { notiData: null, dataStatus: null, playingIndex: null };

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
    })
    .addCase(updatePlayingIndex, (state, { payload: { data } }) => {
      state.playingIndex = data.playingIndex;
    });
});
