import { createAction } from '@reduxjs/toolkit';

import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type { CompleteStageData, RoadType, StageListResponse } from './road';

export interface StageRating {
  device_id?: string;
  level_mission_user_id?: Id;
  /** From 1 to 5. */
  star: number;
  description: string;
  level_id?: Id | null;
  stage_id?: Id | null;
}

/** Of the road that a slice holds. Both slices take the same ones, under types of their own. */
const roadActions = <Words extends '' | '_WORDS'>(words: Words) => ({
  getStageInfoAction: requestAction<
    { device_id?: string; branch_type?: RoadType },
    StageListResponse | undefined
  >(`GET_STAGE${words}`),
  responseGetStageInfoAction: createAction<StageListResponse>(`RESPONSE_STAGE${words}`),
  /** Lays the given fields over the road. */
  updateLevelInfo: createAction<object>(`RESPONSE_LEVEL${words || '_STAGE'}`),
  getDataCompleteStageAction: requestAction<
    { stage_id?: Id | null; device_id?: string },
    CompleteStageData
  >(`GET_DATA_COMPLETE_STAGE${words}`),
  responseGetDataCompleteStageAction: createAction<CompleteStageData>(
    `RESPONSE_COMPLETE_STAGE${words}`,
  ),
  ratingStage: requestAction<StageRating>(`RATING_STAGE${words}`),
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

export const { updateLevelInfo, updateNavigationToScreen } = stageActions;

/** The situation that the learner has picked among the stages; null once it is under way. */
export const updateObserveData = createAction<{
  data: { situation_id: Id; stage_id?: Id; device_id?: string } | null;
}>('UPDATE_OBSERVE_DATA');

/** Which road the Learn tab shows. */
export const updateBranchType = createAction<{ branch_type?: RoadType | null }>(
  'UPDATE_BRANCH_TYPE',
);
