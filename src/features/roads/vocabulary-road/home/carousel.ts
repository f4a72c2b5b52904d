import {
  itemSeparatorComponentWidth,
  itemWidth,
} from '#/features/course/learn-feed/components/level-sizes';
import { ratioW } from '#/theme/scale';

/** From one level of the row to the next. All are of the same width, so none has to be measured. */
export const PITCH = itemWidth + itemSeparatorComponentWidth;
/** Beside the first and the last level. */
export const MARGIN = ratioW(21);

/** How far a finger has to go over the card before it means the next level. */
const SWIPE = 50;
/** A level that is out of sight by less than this still counts as seen. */
const TOLERANCE = 10;

/** The level that stands at the left when the row first shows: the selected one has company. */
export const firstInSight = (selected: number) => Math.max(selected - 3, 0);

/** Where a swipe over the card leads, as steps along the row. */
export function stepOfSwipe(movedBy: number) {
  'worklet';
  if (Math.abs(movedBy) <= SWIPE) return 0;
  return movedBy < 0 ? 1 : -1;
}

/** Whether a level is in sight; `offset` is how far the row has been scrolled. */
export function isInSight(index: number, offset: number, width: number) {
  const left = MARGIN + index * PITCH - offset;
  return left >= -TOLERANCE && left + itemWidth <= width + TOLERANCE;
}
