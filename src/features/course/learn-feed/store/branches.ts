import { createAction, createReducer } from '@reduxjs/toolkit';

import type { RoadType } from '#/features/account/way-in/levels';

/** One of the roads that a learner can take. */
export interface Branch {
  branch_id: number;
  branch_type: RoadType;
  name?: string;
  description?: string;
  thumbnail?: string;
  total_level?: number;
  completed_level?: number;
  /** False until the learner has begun the road. */
  is_continue?: boolean;
}

interface BranchState {
  branches: Branch[];
  isLoading?: boolean;
  /**
   * Whether speech is scored while the learner speaks. If false, the recording is sent when they have
   * finished.
   */
  isUseSocket: boolean;
}

declare module '#/store/state' {
  interface RootState {
    branch: BranchState;
  }
}

/**
 * The type of the request that fills this slice. It is defined here because the request itself loads later,
 * with the screens that send it.
 */
export const REQUEST_BRANCHES = 'REQUEST_BRANCHES';

export const updateBranches = createAction<{ branches?: Branch[]; isUseSocket?: unknown }>(
  'UPDATE_BRANCHES',
);

const noBranches: BranchState = { branches: [], isUseSocket: true };

export const branchReducer = createReducer(noBranches, (builder) => {
  builder
    .addCase(REQUEST_BRANCHES, (state) => {
      state.isLoading = true;
    })
    .addCase(updateBranches, (state, { payload: { branches, isUseSocket } }) => {
      state.branches = branches ?? [];
      // After a failure, or a reply without this field, the last value stays.
      if (typeof isUseSocket === 'boolean') state.isUseSocket = isUseSocket;
      state.isLoading = false;
    });
});
