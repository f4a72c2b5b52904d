import { createAction } from '@reduxjs/toolkit';

import { fieldAction } from '#/store/fields';

import type { Experiments, Group } from './levels';

// `course/learn-feed` handles these actions. They are declared here because the sign-in uses them, and
// features of `account` may not import from `course`.

/** Merges the given fields into the road of the Learn tab. */
export const updateLevelInfo = createAction<object>('RESPONSE_LEVEL_STAGE');
/** Merges the given fields into the vocabulary road that has its own screen, outside the Learn tab. */
export const updateWordsLevelInfo = createAction<object>('RESPONSE_LEVEL_WORDS');

/** Clears the stored road of the Learn tab. A sign-in does so, because the guest's road isn't kept. */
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
