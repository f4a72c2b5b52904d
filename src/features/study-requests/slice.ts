/*
 * Keeps two flags for the entries that the road offers, both off at the start. Each action sets
 * its own flag and leaves the other.
 */
import { createReducer } from '@reduxjs/toolkit';

import { saveLearningChoiceEntry, saveSituation } from './actions';

interface GymState {
  is_show_learning_energy_entry: boolean;
  is_show_learning_by_choice_entry: boolean;
}

/**
 * The key must match the one under which the feature registers the reducer.
 */
declare module '#/store/state' {
  interface RootState {
    gym: GymState;
  }
}

const initialState: GymState = {
  is_show_learning_energy_entry: false,
  is_show_learning_by_choice_entry: false,
};

export const gymReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(saveSituation, (state, { payload }) => {
      // A missing flag means off: after true, an empty payload gives false and does not keep the
      // old value.
      state.is_show_learning_energy_entry = payload.is_show_learning_energy_entry ?? false;
    })
    .addCase(saveLearningChoiceEntry, (state, { payload }) => {
      state.is_show_learning_by_choice_entry = payload.is_show_learning_by_choice_entry ?? false;
    });
});
