import { createReducer } from '@reduxjs/toolkit';

import { getActivityFail, getActivitySuccess } from './actions';
import type { ClubActivityItem } from './records';

interface ClubState {
  /** What can be played in a room, in the server's order. */
  activities: ClubActivityItem[];
  isLoading: boolean;
  isFail: boolean;
}

declare module '#/store/state' {
  interface RootState {
    club: ClubState;
  }
}

const initialState: ClubState = { activities: [], isLoading: false, isFail: false };

export const clubReducer = createReducer(initialState, (builder) => {
  builder
    .addCase('GET_ACTIVITY', (state) => {
      state.isLoading = true;
      state.isFail = false;
    })
    .addCase(getActivitySuccess, (_, { payload }) => ({
      ...initialState,
      activities: payload.data.activities ?? [],
    }))
    .addCase(getActivityFail, (state) => {
      state.isLoading = false;
      state.isFail = true;
    });
});
