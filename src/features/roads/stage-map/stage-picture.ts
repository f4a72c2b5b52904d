import { Pictures } from './pictures';

/** How a stage stands on the map. */
export interface StageLook {
  isLocked: boolean;
  /** The learner's own stage. */
  isSelected: boolean;
}

/** From the seventh stage on all look like the fifth. */
const PICTURES = 6;
const LATER = 4;

/** Nothing for a locked first stage, which has no such picture. */
export function stagePicture(place: number, { isLocked, isSelected }: StageLook) {
  const number = place < PICTURES ? place : LATER;
  const state = isLocked ? '_inactive' : isSelected ? '_active' : '';
  return Pictures[`ic_stage_${number}${state}` as keyof typeof Pictures];
}
