import { createAction } from '@reduxjs/toolkit';

import { requestAction } from '#/store/requests';

/** A group of an experiment: "B" turns the variant on. */
export type Group = 'A' | 'B';

/** The learner's levels, with what decides about the first screen. */
export interface LevelListResponse {
  /** Onboarding is done. */
  is_completed_on_board?: boolean;
  /** "B": the server leads through onboarding. */
  communicate_onboard_ab_type?: Group;
  course_combo_ab_type?: Group;
  flexible_onboard_topic_ab_type?: Group;
  learning_energy_ab_type?: Group;
  retention_ab_type?: Group;
  learning_by_choice_ab_type?: Group;
  [field: string]: unknown;
}

export const getLevelAction = requestAction<object, LevelListResponse>('GET_LEVEL');
/** Lays the given fields over the learner's road. */
export const updateLevelInfo = createAction<object>('RESPONSE_LEVEL_STAGE');
/** Forgets the road: a guest's doesn't outlive a sign-in. */
export const clearStage = createAction('CLEAR_STAGE');

export const updateFlexibleOnboardTopicABType = createAction<{
  data: Pick<LevelListResponse, 'flexible_onboard_topic_ab_type' | 'learning_energy_ab_type'>;
}>('UPDATE_FLEXIBLE_ONBOARD_TOPIC_AB_TYPE');
export const updateRetentionABType = createAction<{
  data: Pick<LevelListResponse, 'retention_ab_type'>;
}>('UPDATE_RETENTION_AB_TYPE');
export const updateLearningByChoiceLevel = createAction<{
  data: Pick<LevelListResponse, 'learning_by_choice_ab_type'>;
}>('LEARNING_BY_CHOICE_AB_TYPE');

export const updateStatusAbTestingTuVung = createAction<{ data: { abTestingTuVung?: Group } }>(
  'UPDATE_STATUS_ABTESTING_TUVUNG',
);
/** The home that shows nothing but the vocabulary road is open. */
export const updateFocusTuVung = createAction<{ data: { isFocusTuVung: boolean } }>(
  'UPDATE_FOCUS_TUVUNG',
);
