import { fieldAction } from '#/store/fields';

export interface MissionState {
  /** The learner has opened a lesson, which may have been a mission's. */
  showToolTipMission: boolean;
}

export const updateShowToolTipMission = fieldAction<MissionState, 'showToolTipMission'>(
  'UPDATE_IS_SHOW_TOOLTIP_MISSION',
);
