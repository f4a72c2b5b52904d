import { createReducer } from '@reduxjs/toolkit';

import type { LearningPathResult } from '../records';
import * as actions from './actions';

interface OnboardingState {
  username: string;
  dataOnboarding: actions.OnboardingStageQuestion[];
  dataLearningPath: LearningPathResult | null;
}

declare module '#/store/state' {
  interface RootState {
    onboarding: OnboardingState;
  }
}

const initialState: OnboardingState = {
  username: '',
  dataOnboarding: [],
  dataLearningPath: null,
};

export const onboardingReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.onboardingAnswerUsername, (state, { payload }) => {
      state.username = payload.username;
    })
    .addCase(actions.getDataOnboardingSuccess, (state, { payload }) => {
      state.dataOnboarding = payload.value;
    })
    .addCase(actions.saveDataLearningPath, (state, { payload }) => {
      state.dataLearningPath = payload.value;
    });
});
