import { createReducer } from '@reduxjs/toolkit';

import { SCREEN_NAME } from '#/constants/route-names';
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
  screens: { [SCREEN_NAME.MY_LEARN_SCREEN]: () => import('./list/MyLearnScreen') },
  popups: () => import('./components/PopupCompleteMission'),
  slices: {
    mission: createReducer(noMissions, (builder) => {
      builder.addCase(updateShowToolTipMission, takeFields(noMissions)('showToolTipMission'));
    }),
  },
};
