import { createReducer } from '@reduxjs/toolkit';

import { takeFields } from '#/store/fields';

import type { RatingCounter, RatingState } from '../logic/rules';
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

const take = takeFields(initialState);

const raise = (counter: RatingCounter) => (state: RatingState) => {
  state[counter] += 1;
};

export const ratingReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.onUpOT, raise('countOT'))
    .addCase(actions.onUpLT, raise('countLT'))
    .addCase(actions.onUpNH, raise('countNH'))
    .addCase(actions.onUpPA, raise('countPA'))
    .addCase(actions.onUpdateOT, take('countOT'))
    .addCase(actions.onUpdateLT, take('countLT'))
    .addCase(actions.onUpdateNH, take('countNH'))
    .addCase(actions.onUpdatePA, take('countPA'))
    .addCase(actions.onUpdateShowRating, take('isShowRating'))
    .addCase(actions.onUpdateDisableShowRating, take('isDisableShowRating'))
    .addCase(actions.updateTimeShowLatest, take('timeShowLatest'))
    .addCase(actions.updateShowAfterThreeDay, take('showAfterThreeDay'))
    .addCase(actions.onUpdateLastDateShow, (state, { payload }) => {
      state.lastDateShow = payload;
    })
    .addCase(actions.onUpdateLevelLearnedAfterSkip, ({ levelLearned }, { payload }) => {
      const { newLevelId } = payload.data;
      if (!levelLearned.includes(newLevelId)) levelLearned.push(newLevelId);
    })
    .addCase(actions.onResetLevelLearned, (state) => {
      state.levelLearned = [];
    });
});
