import type { RefObject } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export interface SteadyScrollProps extends ScrollViewProps {
  ref: RefObject<ScrollView | null>;
}

/** The first child is a header, which may grow or go without anything else moving. */
const HEADER = { minIndexForVisible: 1 };

/** A scroll view that holds what is in view in its place while others join or leave above it. */
export const SteadyScroll = (props: SteadyScrollProps) => (
  <ScrollView maintainVisibleContentPosition={HEADER} {...props} />
);
