import { createReducer } from '@reduxjs/toolkit';

import type { Feature } from '#/services/feature';
import { takeFields } from '#/store/fields';

import { updateShowToolTipMission, type MissionState } from './store/actions';

declare module '#/store/state' {
  interface RootState {
    mission: MissionState;
  }
}

const noMissions: MissionState = { showToolTipMission: false };

export const missions: Feature = {
  popups: () => import('./components/PopupCompleteMission'),
  slices: {
    mission: createReducer(noMissions, (builder) => {
      builder.addCase(updateShowToolTipMission, takeFields(noMissions)('showToolTipMission'));
    }),
  },
};
