import { createReducer } from '@reduxjs/toolkit';

import type { Feature } from '#/services/feature';

import { updateIPASelected, type SelectedIpa } from './selected-lesson';

interface IpaState {
  ipaSeleted: SelectedIpa | null;
}

declare module '#/store/state' {
  interface RootState {
    ipa: IpaState;
  }
}

const noLesson: IpaState = { ipaSeleted: null };

export const pronunciation: Feature = {
  slices: {
    ipa: createReducer(noLesson, (builder) => {
      builder.addCase(updateIPASelected, (state, { payload: { info } }) => {
        state.ipaSeleted = info;
      });
    }),
  },
};
