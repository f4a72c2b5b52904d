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

/** Points a second. */
const SPEED = 1000;
/** So few points beyond an edge hide nothing. */
const SLACK = 8;

interface Dragging {
  /** From the top of what is seen of the list; null while no row is dragged. */
  draggedTop: SharedValue<number | null>;
  rowHeight: number;
  listHeight: number;
}

/**
 * Scrolls the list that takes `scrollProps`, as long as its dragged row reaches over an edge. `up` and
 * `down` turn it by a page; each is there while something lies hidden on its side.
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
  /** A row that was cut off is whole on the next page. */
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
