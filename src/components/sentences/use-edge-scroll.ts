import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** The scrolling speed, in points per second. */
const SPEED = 1000;
/** How many points of the list may be hidden at an edge without a button to reach them. */
const SLACK = 8;

interface Dragging {
  /**
   * The dragged row's distance from the top of the visible part of the list. Null while no row is dragged.
   */
  draggedTop: SharedValue<number | null>;
  rowHeight: number;
  listHeight: number;
}

/**
 * Scrolls a list while its dragged row reaches over an edge. `scrollProps` are for the list's scroll view.
 * `up` and `down` scroll by a page. They are undefined if nothing is hidden on their side.
 */
export function useEdgeScroll({ draggedTop, rowHeight, listHeight }: Dragging) {
  const ref = useAnimatedRef<Animated.ScrollView>();
  const scrolled = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrolled.set(contentOffset.y));
  const seenHeight = useSharedValue(listHeight);
  const wanted = useSharedValue(0);

  useAnimatedReaction(
    () => {
      if (draggedTop.value === null) return 'still';
      if (draggedTop.value < 0) return 'up';
      return draggedTop.value + rowHeight > seenHeight.value ? 'down' : 'still';
    },
    (direction, before) => {
      if (direction === before) return;
      cancelAnimation(wanted);
      if (direction === 'still') return;
      const end = direction === 'up' ? 0 : Math.max(0, listHeight - seenHeight.value);
      const duration = (Math.abs(end - scrolled.value) / SPEED) * 1000;
      wanted.set(scrolled.value);
      wanted.set(withTiming(end, { duration, easing: Easing.linear }));
    },
  );
  useAnimatedReaction(
    () => wanted.value,
    (now, before) => {
      if (before !== null && now !== before) scrollTo(ref, 0, now, false);
    },
  );

  const [isMoreAbove, setMoreAbove] = useState(false);
  const [isMoreBelow, setMoreBelow] = useState(false);
  useAnimatedReaction(
    () => scrolled.value > SLACK,
    (isMore, before) => {
      if (isMore !== before) scheduleOnRN(setMoreAbove, isMore);
    },
  );
  useAnimatedReaction(
    () => scrolled.value + seenHeight.value < listHeight - SLACK,
    (isMore, before) => {
      if (isMore !== before) scheduleOnRN(setMoreBelow, isMore);
    },
  );
  /** Scrolls by a page minus one row, so that a row that was cut off is then fully visible. */
  const turn = (by: 1 | -1) => () => {
    const page = Math.max(rowHeight, seenHeight.get() - rowHeight);
    ref.current?.scrollTo({ y: scrolled.get() + by * page });
  };

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    seenHeight.set(nativeEvent.layout.height);
  return {
    scrolled,
    scrollProps: { ref, onScroll, onLayout, scrollEventThrottle: 1 },
    up: isMoreAbove ? turn(-1) : undefined,
    down: isMoreBelow ? turn(1) : undefined,
  };
}
