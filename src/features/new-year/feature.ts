import { createReducer } from '@reduxjs/toolkit';

import type { Feature } from '#/services/feature';
import type { RootState } from '#/store/state';

declare module '#/store/state' {
  interface RootState {
    /** False while a year-end review is waiting to be seen. */
    newYear2024: { isReadNewYear: boolean };
  }
}

const initialState: RootState['newYear2024'] = { isReadNewYear: true };

export const newYear: Feature = {
  slices: { newYear2024: createReducer(initialState, () => {}) },
};
