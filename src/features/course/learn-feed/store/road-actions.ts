import { createAction } from '@reduxjs/toolkit';

import type { RoadType } from '#/features/account/way-in/levels';
import type { Id } from '#/utils/id';

import type { CompleteStageData, StageListResponse } from './road';

/** Of the road that a slice holds. Both slices take the same ones, under types of their own. */
const roadActions = (words: '' | '_WORDS') => ({
  responseGetStageInfoAction: createAction<StageListResponse>(`RESPONSE_STAGE${words}`),
  responseGetDataCompleteStageAction: createAction<CompleteStageData>(
    `RESPONSE_COMPLETE_STAGE${words}`,
  ),
  /** `indexStage` is the stage's place on the road, from 1. */
  updateSelectedStageId: createAction<{ data?: { stageId?: Id; indexStage?: number } }>(
    `UPDATE_SELECTED_STAGE_ID${words}`,
  ),
  updateSelectedLevelId: createAction<{ data?: { levelId?: Id } }>(
    `UPDATE_SELECTED_LEVEL_ID${words}`,
  ),
  /** Asks the Learn tab to open a screen when it is next in front; null takes the request back. */
  updateNavigationToScreen: createAction<{
    data: { is_forward_to_stage_screen?: RoadType | null };
  }>(`UPDATE_NAVIGATION_TO_SCREEN${words}`),
});

export type RoadActions = ReturnType<typeof roadActions>;

/** The road of the Learn tab. */
export const stageActions = roadActions('');
/** The vocabulary road outside the Learn tab. */
export const stageWordsActions = roadActions('_WORDS');

export const { updateNavigationToScreen } = stageActions;

/** The situation that the learner has picked among the stages; null once it is under way. */
export const updateObserveData = createAction<{
  data: { situation_id: Id; stage_id?: Id; device_id?: string } | null;
}>('UPDATE_OBSERVE_DATA');

/** Which road the Learn tab shows. */
export const updateBranchType = createAction<{ branch_type?: RoadType | null }>(
  'UPDATE_BRANCH_TYPE',
);
