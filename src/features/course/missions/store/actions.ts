import { fieldAction } from '#/store/fields';

export interface MissionState {
  /** Set when the learner opens a lesson that may belong to a mission. Nothing reads this flag. */
  showToolTipMission: boolean;
}

export const updateShowToolTipMission = fieldAction<MissionState, 'showToolTipMission'>(
  'UPDATE_IS_SHOW_TOOLTIP_MISSION',
);
