import type { RefObject } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export interface SteadyScrollProps extends ScrollViewProps {
  ref: RefObject<ScrollView | null>;
}

/** The first child that is kept in place: the one after the header, which may grow or disappear. */
const HEADER = { minIndexForVisible: 1 };

/** A scroll view that keeps the visible rows in place while others are added or removed above them. */
export const SteadyScroll = (props: SteadyScrollProps) => (
  <ScrollView maintainVisibleContentPosition={HEADER} {...props} />
);
