import type { RefObject } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export interface SteadyScrollProps extends ScrollViewProps {
  ref: RefObject<ScrollView | null>;
}

/**
 * Keeps the rows in place from the second child on. The first is a header, which may grow or disappear
 * without moving them.
 */
const HEADER = { minIndexForVisible: 1 };

/** A scroll view that keeps the visible rows in place while others are added or removed above them. */
export const SteadyScroll = (props: SteadyScrollProps) => (
  <ScrollView maintainVisibleContentPosition={HEADER} {...props} />
);
