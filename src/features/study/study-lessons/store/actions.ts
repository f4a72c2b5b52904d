import { createAction } from '@reduxjs/toolkit';

import type { RouteName } from '#/constants/route-names';
import { fieldAction } from '#/store/fields';
import type { Id } from '#/utils/id';

import type { GymState, StorySummary } from './slice';

/** Stores whether the road should offer plans that fit the learner's energy. Nothing reads this yet. */
export const saveSituation = createAction<{ is_show_learning_energy_entry?: boolean }>(
  'GET_DETAIL_TOPIC',
);
export const saveLearningChoiceEntry = createAction<{ is_show_learning_by_choice_entry?: boolean }>(
  'GET_LEARNING_CHOICE_ENTRY',
);

export const updateStatusLearningTrail = fieldAction<GymState, 'is_learning_trail'>(
  'UPDATE_STATUS_LEARNING_TRAIL',
);
export const saveFeedbackData = fieldAction<GymState, 'feedback_data'>('SAVE_FEEDBACK');
export const updateComboLockStatus = fieldAction<GymState, 'combo_lock_status'>(
  'UPDATE_COMBO_LOCK_STATUS',
);

export const updateScreenLearning = createAction<{ data: { screenLearning: RouteName | null } }>(
  'UPDATE_SCREEN_LEARNING',
);
export const clearScreenLearning = createAction('CLEAR_SCREEN_LEARNING');

export const initStory = createAction('INIT_STORY');
export const loadMoreUpdate = createAction<{ stories?: StorySummary[] }>('LOAD_MORE_UPDATE_STORY');
export const updateLikeStory = createAction<{
  story_id: Id;
  data?: { current_favorite_point?: number };
}>('UPDATE_LIKE_STORY');
