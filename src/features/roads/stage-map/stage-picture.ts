import { Pictures } from './pictures';

/** The state of a stage, on which its picture depends. */
export interface StageLook {
  isLocked: boolean;
  isSelected: boolean;
}

/** The number of different pictures. All later stages look like the fifth, whose index is 4. */
const PICTURES = 6;
const LATER = 4;

/** Returns a stage's picture. There is none for a locked first stage. */
export function stagePicture(place: number, { isLocked, isSelected }: StageLook) {
  const number = place < PICTURES ? place : LATER;
  const state = isLocked ? '_inactive' : isSelected ? '_active' : '';
  return Pictures[`ic_stage_${number}${state}` as keyof typeof Pictures];
}
