import { createAction } from '@reduxjs/toolkit';

import type { LearnType } from '#/constants/server-codes';
import type { Experiments } from '#/features/account/way-in/levels';
import { fieldAction } from '#/store/fields';
import type { Id } from '#/utils/id';

/** Facts about the level that was loaded last, and the learner's experiment groups. */
export interface LevelState extends Experiments {
  /**
   * The level has a mission that is still hidden. The mission is introduced at the end of the next study
   * lesson that the learner opens from the vocabulary road.
   */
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
/** Merges the given fields into the slice. */
export const updateStateLevel = createAction<Partial<LevelState>>('UPDATE_STATE_LEVEL');

/** Sets whether the vocabulary road outside the Learn tab is open. */
export const updateFocusTuVung = createAction<{ data: { isFocusTuVung: boolean } }>(
  'UPDATE_FOCUS_TUVUNG',
);
