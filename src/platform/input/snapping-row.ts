import type { ViewStyle } from 'react-native';

import { useDraggedRow, type Row } from './mouse-drag';

/**
 * Props for a row of cards, one every `step` points: it comes to rest with one in its middle, and
 * the mouse can drag it. Each card takes `snappingCard` as well. `onTake` tells when the learner takes
 * the row along, and when it is left to itself.
 */
export const useSnappingRow = (row: Row, step: number, onTake?: (isHeld: boolean) => void) => ({
  ...useDraggedRow(row, (isHeld) => onTake?.(isHeld)),
  snapToInterval: step,
  decelerationRate: 0,
  style: undefined as ViewStyle | undefined,
});

export const snappingCard: ViewStyle = {};

/** For a card that no fling passes over. The row needs `disableIntervalMomentum` as well. */
export const snappingPage: ViewStyle = {};

/** In its place for cards that rest at the row's start, so far from its edge. */
export const cardFromStart = (_margin: number): ViewStyle => ({});

/** Props for a list that rests at the top of one of its rows, which take `cardFromStart`. */
export const snappingList = (step: number) => ({
  snapToInterval: step,
  style: undefined as ViewStyle | undefined,
});
