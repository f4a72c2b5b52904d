import { createReducer } from '@reduxjs/toolkit';

import type { RouteName } from '#/constants/route-names';
import type { SatisfactionSurvey } from '#/features/feedback/satisfaction-survey/records';
import { takeFields } from '#/store/fields';
import type { Id } from '#/utils/id';

import * as actions from './actions';

export interface StorySummary {
  id: Id;
  title?: string;
  thumbnail?: string;
  favorite_point?: number;
}

export interface GymState {
  /** The short stories that have been loaded, page after page. */
  story: StorySummary[];
  /** The vocabulary course is shut until the learner has taken a first lesson. */
  combo_lock_status: boolean;
  /** That lesson is under way: whatever leaves it leads to the Learn home. */
  is_learning_trail: boolean;
  is_show_learning_energy_entry: boolean;
  is_show_learning_by_choice_entry: boolean;
  /** What the last lesson wants to ask the learner afterwards; empty for nothing. */
  feedback_data: SatisfactionSurvey;
}

interface ScreenLearningState {
  /** The speaking screen that is open. */
  screenLearning: RouteName | null;
}

declare module '#/store/state' {
  interface RootState {
    gym: GymState;
    screenLearning: ScreenLearningState;
  }
}

const initialState: GymState = {
  story: [],
  combo_lock_status: false,
  is_learning_trail: false,
  is_show_learning_energy_entry: false,
  is_show_learning_by_choice_entry: false,
  feedback_data: {},
};

export const gymReducer = createReducer(initialState, (builder) => {
  const take = takeFields(initialState);
  builder
    .addCase(actions.saveSituation, (state, { payload }) => {
      state.is_show_learning_energy_entry = payload.is_show_learning_energy_entry ?? false;
    })
    .addCase(actions.saveLearningChoiceEntry, (state, { payload }) => {
      state.is_show_learning_by_choice_entry = payload.is_show_learning_by_choice_entry ?? false;
    })
    .addCase(actions.updateComboLockStatus, take('combo_lock_status'))
    .addCase(actions.updateStatusLearningTrail, take('is_learning_trail'))
    .addCase(actions.saveFeedbackData, take('feedback_data'))
    .addCase(actions.initStory, (state) => {
      state.story = [];
    })
    .addCase(actions.loadMoreUpdate, (state, { payload }) => {
      state.story.push(...(payload.stories ?? []));
    })
    .addCase(actions.updateLikeStory, (state, { payload }) => {
      const story = state.story.find(({ id }) => id === payload.story_id);
      if (story) story.favorite_point = payload.data?.current_favorite_point;
    });
});

const noScreen: ScreenLearningState = { screenLearning: null };

export const screenLearningReducer = createReducer(noScreen, (builder) => {
  builder
    .addCase(actions.updateScreenLearning, (_, { payload: { data } }) => ({
      screenLearning: data.screenLearning,
    }))
    .addCase(actions.clearScreenLearning, () => noScreen);
});
