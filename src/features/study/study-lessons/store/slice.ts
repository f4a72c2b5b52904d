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
  /** The short stories loaded so far. */
  story: StorySummary[];
  /** Whether the vocabulary course is locked. It stays locked until the learner has taken a first lesson. */
  combo_lock_status: boolean;
  /**
   * Whether the learner is taking the lesson that was offered when they opened the locked vocabulary course.
   * Leaving the lesson then leads to the Learn tab.
   */
  is_learning_trail: boolean;
  is_show_learning_energy_entry: boolean;
  is_show_learning_by_choice_entry: boolean;
  /** The survey that follows the lesson loaded last. Empty if there is none. */
  feedback_data: SatisfactionSurvey;
}

interface ScreenLearningState {
  /** The route of the talk with a person on film while it is open. Otherwise null. Nothing reads it yet. */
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
