import { createAction } from '@reduxjs/toolkit';

import type { LearnType } from '#/constants/server-codes';
import { fieldAction } from '#/store/fields';
import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type { Group, LevelInfo } from './road';

export interface LevelInfoRequest {
  level_id?: Id | null;
  stage_id?: Id;
  device_id?: string;
}

export const getInfoLevelAction = requestAction<LevelInfoRequest, LevelInfo | undefined>(
  'GET_INFO_LEVEL',
);

/** What is known of the level that was loaded last, and the experiments that the learner is in. */
export interface LevelState {
  /** The next lesson opened from the road ends on the introduction of a mission hidden so far. */
  haveMissionHidden: boolean;
  type_learn_symbol: LearnType | '';
  is_first_situation: boolean;
  current_level_id: Id | null;
  flexible_onboard_topic_ab_type: Group;
  learning_energy_ab_type: Group;
  retention_ab_type: Group;
  learning_by_choice_ab_type: Group;
}

export const checkMissionHidden = fieldAction<
  LevelState,
  'haveMissionHidden' | 'type_learn_symbol'
>('HAVE_MISSION_HIDDEN');
export const updateMissionHidden = createAction('UPDATE_MISSION_HIDDEN');
/** Lays the given fields over the slice. */
export const updateStateLevel = createAction<Partial<LevelState>>('UPDATE_STATE_LEVEL');

export const updateFlexibleOnboardTopicABType = fieldAction<
  LevelState,
  'flexible_onboard_topic_ab_type' | 'learning_energy_ab_type'
>('UPDATE_FLEXIBLE_ONBOARD_TOPIC_AB_TYPE');
export const updateRetentionABType = fieldAction<LevelState, 'retention_ab_type'>(
  'UPDATE_RETENTION_AB_TYPE',
);
export const updateLearningByChoiceLevel = fieldAction<LevelState, 'learning_by_choice_ab_type'>(
  'LEARNING_BY_CHOICE_AB_TYPE',
);

export const updateStatusAbTestingTuVung = createAction<{ data: { abTestingTuVung?: Group } }>(
  'UPDATE_STATUS_ABTESTING_TUVUNG',
);
/** The home that shows nothing but the vocabulary road is open. */
export const updateFocusTuVung = createAction<{ data: { isFocusTuVung: boolean } }>(
  'UPDATE_FOCUS_TUVUNG',
);
