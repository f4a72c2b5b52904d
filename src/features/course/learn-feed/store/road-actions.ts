import { createAction } from '@reduxjs/toolkit';

import type { RoadType } from '#/features/account/way-in/levels';
import type { Id } from '#/utils/id';

import type { CompleteStageData, StageListResponse } from './road';

/** Makes the actions of one road's slice. Both roads have the same ones, but with different types. */
const roadActions = (words: '' | '_WORDS') => ({
  responseGetStageInfoAction: createAction<StageListResponse>(`RESPONSE_STAGE${words}`),
  responseGetDataCompleteStageAction: createAction<CompleteStageData>(
    `RESPONSE_COMPLETE_STAGE${words}`,
  ),
  /** `indexStage` is the stage's place on the road, counted from 1. */
  updateSelectedStageId: createAction<{ data?: { stageId?: Id; indexStage?: number } }>(
    `UPDATE_SELECTED_STAGE_ID${words}`,
  ),
  updateSelectedLevelId: createAction<{ data?: { levelId?: Id } }>(
    `UPDATE_SELECTED_LEVEL_ID${words}`,
  ),
  /**
   * Makes the Learn tab open the list of stages of the given road, as soon as the tab is in front. Null
   * cancels that.
   */
  updateNavigationToScreen: createAction<{
    data: { is_forward_to_stage_screen?: RoadType | null };
  }>(`UPDATE_NAVIGATION_TO_SCREEN${words}`),
});

export type RoadActions = ReturnType<typeof roadActions>;

/** The actions for the road in the Learn tab. */
export const stageActions = roadActions('');
/** The actions for the vocabulary road outside the Learn tab. */
export const stageWordsActions = roadActions('_WORDS');

export const { updateNavigationToScreen } = stageActions;

/**
 * Stores the situation that the learner has picked in the list of stages. Null once the server knows that
 * they have begun it.
 */
export const updateObserveData = createAction<{
  data: { situation_id: Id; stage_id?: Id; device_id?: string } | null;
}>('UPDATE_OBSERVE_DATA');

/** Sets which road the Learn tab shows. */
export const updateBranchType = createAction<{ branch_type?: RoadType | null }>(
  'UPDATE_BRANCH_TYPE',
);
