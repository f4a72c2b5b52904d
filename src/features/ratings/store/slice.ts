import { createReducer } from '@reduxjs/toolkit';

import type { RatingState } from '../logic/rules';
import * as actions from './actions';

declare module '#/store/state' {
  interface RootState {
    rating: RatingState;
  }
}

const initialState: RatingState = {
  countOT: 0,
  countLT: 0,
  countNH: 0,
  countPA: 0,
  lastDateShow: null,
  levelLearned: [],
  isShowRating: false,
  isDisableShowRating: false,
  timeShowLatest: 0,
  showAfterThreeDay: false,
};

export const ratingReducer = createReducer(initialState, (builder) => {
  const counts = {
    countOT: actions.onUpOT,
    countLT: actions.onUpLT,
    countNH: actions.onUpNH,
    countPA: actions.onUpPA,
  };
  for (const [counter, action] of Object.entries(counts)) {
    builder.addCase(action, (state) => {
      state[counter as keyof typeof counts] += 1;
    });
  }

  const fields = {
    countOT: actions.onUpdateOT,
    countLT: actions.onUpdateLT,
    countNH: actions.onUpdateNH,
    countPA: actions.onUpdatePA,
    isShowRating: actions.onUpdateShowRating,
    isDisableShowRating: actions.onUpdateDisableShowRating,
    timeShowLatest: actions.updateTimeShowLatest,
    showAfterThreeDay: actions.updateShowAfterThreeDay,
  };
  for (const [field, action] of Object.entries(fields)) {
    const name = field as keyof typeof fields;
    builder.addCase(action.type, (state, { payload }: ReturnType<typeof action>) => {
      const data: Partial<RatingState> = payload?.data ?? {};
      Object.assign(state, { [name]: data[name] ?? initialState[name] });
    });
  }

  builder
    .addCase(actions.onUpdateLastDateShow, (state, { payload }) => {
      state.lastDateShow = payload;
    })
    .addCase(actions.onUpdateLevelLearnedAfterSkip, ({ levelLearned }, { payload }) => {
      const { newLevelId } = payload.data;
      if (!levelLearned.includes(newLevelId)) levelLearned.push(newLevelId);
    })
    .addCase(actions.onResetLevelLearned, (state) => {
      state.levelLearned = [];
    })
    // The answer counts at once, whatever becomes of the request.
    .addCase(actions.onUpdateStatusRating, (state, { payload }) => {
      if (payload.data?.has_rated_app !== null) state.isShowRating = true;
    });
});
