import { createAction } from '@reduxjs/toolkit';

import { fieldAction } from '#/store/fields';

import type { Experiments, Group } from './levels';

// What signing in tells the learn feed, whose slices lie above it.

/** Lays the given fields over the road of the Learn tab. */
export const updateLevelInfo = createAction<object>('RESPONSE_LEVEL_STAGE');
/** The same for the vocabulary road outside the Learn tab. */
export const updateWordsLevelInfo = createAction<object>('RESPONSE_LEVEL_WORDS');

/** Forgets the road: a guest's doesn't outlive a sign-in. */
export const clearStage = createAction('CLEAR_STAGE');

export const updateFlexibleOnboardTopicABType = fieldAction<
  Experiments,
  'flexible_onboard_topic_ab_type' | 'learning_energy_ab_type'
>('UPDATE_FLEXIBLE_ONBOARD_TOPIC_AB_TYPE');
export const updateRetentionABType = fieldAction<Experiments, 'retention_ab_type'>(
  'UPDATE_RETENTION_AB_TYPE',
);
export const updateLearningByChoiceLevel = fieldAction<Experiments, 'learning_by_choice_ab_type'>(
  'LEARNING_BY_CHOICE_AB_TYPE',
);
export const updateStatusAbTestingTuVung = createAction<{ data: { abTestingTuVung?: Group } }>(
  'UPDATE_STATUS_ABTESTING_TUVUNG',
);
