import { createReducer } from '@reduxjs/toolkit';

import { takeFields } from '#/store/fields';

import { updateStatusNewYearProfile, updateStatusShowNewYear, type ReviewState } from './actions';

declare module '#/store/state' {
  interface RootState {
    newYear2024: ReviewState;
  }
}

const noReview: ReviewState = { isReadNewYear: true, isShowModalNewYear: null };

export const newYearReducer = createReducer(noReview, (builder) => {
  const take = takeFields(noReview);
  builder
    .addCase(updateStatusShowNewYear, (state, { payload }) => {
      const review = payload?.data?.isShowModalNewYear;
      state.isShowModalNewYear = review ?? null;
      if (review) state.isReadNewYear = !review.is_show_year_end_review_signal;
    })
    .addCase(updateStatusNewYearProfile, take('isReadNewYear'));
});
