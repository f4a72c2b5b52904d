import { createAction } from '@reduxjs/toolkit';

import type { LearnType } from '#/constants/server-codes';
import type { Experiments } from '#/features/account/way-in/levels';
import { fieldAction } from '#/store/fields';
import type { Id } from '#/utils/id';

/** What is known of the level that was loaded last, and the experiments that the learner is in. */
export interface LevelState extends Experiments {
  /** The next lesson opened from the road ends on the introduction of a mission hidden so far. */
  haveMissionHidden: boolean;
  type_learn_symbol: LearnType | '';
  is_first_situation: boolean;
  current_level_id: Id | null;
}

export const checkMissionHidden = fieldAction<
  LevelState,
  'haveMissionHidden' | 'type_learn_symbol'
>('HAVE_MISSION_HIDDEN');
export const updateMissionHidden = createAction('UPDATE_MISSION_HIDDEN');
/** Lays the given fields over the slice. */
export const updateStateLevel = createAction<Partial<LevelState>>('UPDATE_STATE_LEVEL');

/** The home that shows nothing but the vocabulary road is open. */
export const updateFocusTuVung = createAction<{ data: { isFocusTuVung: boolean } }>(
  'UPDATE_FOCUS_TUVUNG',
);
