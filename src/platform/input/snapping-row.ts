import type { ViewStyle } from 'react-native';

import { useDraggedRow, type Row } from './mouse-drag';

/**
 * Props for a row that snaps to one of its cards. The mouse can drag it, too. The cards are `step` points
 * apart, and each needs the style `snappingCard`. `onTake` is called with true when the learner starts to
 * move the row, and with false when they let go.
 */
export const useSnappingRow = (row: Row, step: number, onTake?: (isHeld: boolean) => void) => ({
  ...useDraggedRow(row, (isHeld) => onTake?.(isHeld)),
  snapToInterval: step,
  decelerationRate: 0,
  style: undefined as ViewStyle | undefined,
});

export const snappingCard: ViewStyle = {};

/**
 * Use this instead of `snappingCard` if a fast swipe must not skip a card. The row needs
 * `disableIntervalMomentum`, too.
 */
export const snappingPage: ViewStyle = {};

/**
 * Use this instead of `snappingCard` if the row snaps to the start of a card, `margin` points from the row's
 * edge.
 */
export const cardFromStart = (_margin: number): ViewStyle => ({});

/**
 * Props for a list that snaps to the top of one of its rows. The rows are `step` points apart, and each
 * needs the style `cardFromStart`.
 */
export const snappingList = (step: number) => ({
  snapToInterval: step,
  style: undefined as ViewStyle | undefined,
});
