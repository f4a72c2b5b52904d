import type { Ref } from 'react';

import type { LevelMission } from '../store/road';

export interface HighLightHandle {
  /** Shows the mission, then glides it to where it stands on the screen. */
  handleUpdateItem: (mission: LevelMission, position: { fx: number; fy: number }) => void;
}

export interface HighLightProps {
  ref?: Ref<HighLightHandle>;
  /** Runs when the mission has come to its place and the overlay has gone. */
  onHidden?: () => void;
}

/** Lifts one mission out of the level's card. */
export function ModalHighLight(_props: HighLightProps) {
  return null;
}
