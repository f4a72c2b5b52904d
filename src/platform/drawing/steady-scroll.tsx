import type { RefObject } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export interface SteadyScrollProps extends ScrollViewProps {
  ref: RefObject<ScrollView | null>;
}

/**
 * Makes a scroll view keep its rows in place, but not its first child: a header, which may grow or
 * disappear.
 */
const HEADER = { minIndexForVisible: 1 };

/** A scroll view that keeps the visible rows in place while others are added or removed above them. */
export const SteadyScroll = (props: SteadyScrollProps) => (
  <ScrollView maintainVisibleContentPosition={HEADER} {...props} />
);
