import { createAction } from '@reduxjs/toolkit';

import type { LevelListResponse, RoadType } from '#/features/course/learn-feed/store/road';
import type { RequestPayload } from '#/store/requests';
import type { Id } from '#/utils/id';

// What signing in needs of the learn feed, which lies above it and takes both.

export interface LevelListRequest {
  stage_id?: Id;
  branch_type?: RoadType;
}

export interface LevelListPayload extends RequestPayload<LevelListRequest, LevelListResponse> {
  /** For the vocabulary road outside the Learn tab, whose slice then takes the levels. */
  isOnlyTuVung?: boolean;
}

/** The levels of a stage. The reply also tells whether the onboarding is done. */
export const getLevelAction = createAction<LevelListPayload>('GET_LEVEL');

/** Forgets the road: a guest's doesn't outlive a sign-in. */
export const clearStage = createAction('CLEAR_STAGE');
