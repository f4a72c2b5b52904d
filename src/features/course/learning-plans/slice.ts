import { createAction, createReducer } from '@reduxjs/toolkit';

import type { Id } from '#/utils/id';

import type { LearningChoiceFeedback } from './records';

interface LearningChoiceState {
  /** The question for a learner who leaves the plan's current lesson. */
  learningFeedback: LearningChoiceFeedback | null;
  learningChoiceId: Id | null;
}

declare module '#/store/state' {
  interface RootState {
    learningChoice: LearningChoiceState;
  }
}

export const saveLearningFeedback =
  createAction<Pick<LearningChoiceState, 'learningFeedback'>>('SAVE_LEARNING_FEEDBACK');

export const saveLearningChoiceId =
  createAction<Pick<LearningChoiceState, 'learningChoiceId'>>('SAVE_LEARNING_CHOICE_ID');

const initialState: LearningChoiceState = { learningFeedback: null, learningChoiceId: null };

export const learningChoiceReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(saveLearningFeedback, (state, { payload }) => {
      state.learningFeedback = payload.learningFeedback;
    })
    .addCase(saveLearningChoiceId, (state, { payload }) => {
      state.learningChoiceId = payload.learningChoiceId;
    });
});
