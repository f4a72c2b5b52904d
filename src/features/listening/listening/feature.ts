import { createReducer } from '@reduxjs/toolkit';

import type { Feature } from '#/services/feature';
import { takeFields } from '#/store/fields';

import { onUpdateLastIndex, type ListenState } from './greeted-stage';

declare module '#/store/state' {
  interface RootState {
    listen: ListenState;
  }
}

const noneGreeted: ListenState = { lastIndex: null };

export const listening: Feature = {
  slices: {
    listen: createReducer(noneGreeted, (builder) => {
      builder.addCase(onUpdateLastIndex, takeFields(noneGreeted)('lastIndex'));
    }),
  },
};
