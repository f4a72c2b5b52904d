import type { ViewStyle } from 'react-native';

import type { Row } from './mouse-drag';

/**
 * Props for a row of cards, one every `step` points: it comes to rest with one in its middle, and
 * the mouse can drag it. Each card takes `snappingCard` as well.
 */
export const useSnappingRow = (_row: Row, step: number) => ({
  snapToInterval: step,
  decelerationRate: 0,
  style: undefined as ViewStyle | undefined,
});

export const snappingCard: ViewStyle = {};
