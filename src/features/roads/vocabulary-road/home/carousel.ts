import {
  itemSeparatorComponentWidth,
  itemWidth,
} from '#/features/course/learn-feed/components/level-sizes';
import { ratioW } from '#/theme/scale';

/**
 * The distance from one level of the row to the next. All levels have the same width, so none has to be
 * measured.
 */
export const PITCH = itemWidth + itemSeparatorComponentWidth;
/** The space before the first level and after the last. */
export const MARGIN = ratioW(21);

/** How far a finger must move across the card to get to the next level, in points. */
const SWIPE = 50;
/** How much of a level may be out of sight while it still counts as seen, in points. */
const TOLERANCE = 10;

/**
 * Returns the index of the leftmost level when the row is first shown. Up to three levels come before the
 * selected one.
 */
export const firstInSight = (selected: number) => Math.max(selected - 3, 0);

/** Returns where a swipe over the card leads: 1 for the next level, -1 for the previous one, or 0. */
export function stepOfSwipe(movedBy: number) {
  'worklet';
  if (Math.abs(movedBy) <= SWIPE) return 0;
  return movedBy < 0 ? 1 : -1;
}

/** Whether a level is in sight when the row is scrolled by `offset`. */
export function isInSight(index: number, offset: number, width: number) {
  const left = MARGIN + index * PITCH - offset;
  return left >= -TOLERANCE && left + itemWidth <= width + TOLERANCE;
}
