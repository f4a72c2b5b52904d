import type { ViewStyle } from 'react-native';

import { useDraggedRow, type Row } from './mouse-drag';

/**
 * Props for a row of cards that always comes to rest at one of them. The mouse can drag it, too. The cards
 * are `step` points apart, and each needs the style `snappingCard`. `onTake` is called with true when the
 * learner starts to move the row, and with false when they let go.
 */
export const useSnappingRow = (row: Row, step: number, onTake?: (isHeld: boolean) => void) => ({
  ...useDraggedRow(row, (isHeld) => onTake?.(isHeld)),
  snapToInterval: step,
  decelerationRate: 0,
  style: undefined as ViewStyle | undefined,
});

export const snappingCard: ViewStyle = {};

/** Replaces `snappingCard` if a fling may not skip a card. The row needs `disableIntervalMomentum`, too. */
export const snappingPage: ViewStyle = {};

/**
 * Replaces `snappingCard` if the cards come to rest at the start of the row, `margin` points from its edge.
 */
export const cardFromStart = (_margin: number): ViewStyle => ({});

/**
 * Props for a list that always comes to rest at the top of one of its rows. The rows are `step` points
 * apart, and each needs the style `cardFromStart`.
 */
export const snappingList = (step: number) => ({
  snapToInterval: step,
  style: undefined as ViewStyle | undefined,
});
