import { fieldAction } from '#/store/fields';

export interface MissionState {
  /** The learner has opened a lesson that may belong to a mission. */
  showToolTipMission: boolean;
}

export const updateShowToolTipMission = fieldAction<MissionState, 'showToolTipMission'>(
  'UPDATE_IS_SHOW_TOOLTIP_MISSION',
);
