import { createReducer } from '@reduxjs/toolkit';

import { requestBranches, updateBranches, type Branch } from './actions';

interface BranchState {
  /** The roads that the learner can take. */
  branches: Branch[];
  isLoading?: boolean;
  /** Speech is scored while it is spoken; otherwise the recording is sent afterwards. */
  isUseSocket: boolean;
}

declare module '#/store/state' {
  interface RootState {
    branch: BranchState;
  }
}

const noBranches: BranchState = { branches: [], isUseSocket: true };

export const branchReducer = createReducer(noBranches, (builder) => {
  builder
    .addCase(requestBranches, (state) => {
      state.isLoading = true;
    })
    .addCase(updateBranches, (state, { payload: { branches, isUseSocket } }) => {
      state.branches = branches ?? [];
      // A failed request, or a reply that doesn't say, changes nothing.
      if (typeof isUseSocket === 'boolean') state.isUseSocket = isUseSocket;
      state.isLoading = false;
    });
});
