import {
  Children,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  type ReactNode,
  type Ref,
} from 'react';
import {
  ScrollView,
  StyleSheet,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { ratioW } from '#/theme/scale';

export interface ChatListHandle {
  scrollToEnd: () => void;
}

/**
 * How far from its end, in points, the list still counts as being at the end. Learners may scroll that far
 * by mistake.
 */
const NEAR_END = 24;

interface Props {
  ref?: Ref<ChatListHandle>;
  /**
   * Scrolls to each new row. Also keeps the end in sight when an older row grows or the list gets less
   * space, unless the learner has scrolled up.
   */
  followsEnd?: boolean;
  /** Scrolls without animation. Doesn't scroll while the learner has scrolled up, not even to a new row. */
  jumps?: boolean;
  /**
   * A value that changes with each new row. Needed if one child draws all rows, because the list can't count
   * them then.
   */
  moment?: unknown;
  contentStyle?: StyleProp<ViewStyle>;
  /** The rows. A chat has a few dozen at most, so all of them stay drawn and keep their state. */
  children: ReactNode;
}

export function ChatList({
  ref,
  followsEnd = true,
  jumps = false,
  moment,
  contentStyle,
  children,
}: Props) {
  const list = useRef<ScrollView>(null);
  const isAtEnd = useRef(true);
  const lastOffset = useRef(0);

  function scrollToEnd() {
    isAtEnd.current = true;
    list.current?.scrollToEnd({ animated: !jumps });
  }
  useImperativeHandle(ref, () => ({ scrollToEnd }));

  const rows = Children.toArray(children).length;
  useLayoutEffect(() => {
    if (!jumps) isAtEnd.current = true;
  }, [jumps, rows, moment]);

  const follow = () => {
    if (followsEnd && isAtEnd.current) scrollToEnd();
  };

  /**
   * Notes whether the learner is at the end. New content also moves the end out of sight, so only scrolling
   * up counts as leaving it.
   */
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const below = contentSize.height - layoutMeasurement.height - contentOffset.y;
    if (below < NEAR_END) isAtEnd.current = true;
    else if (contentOffset.y < lastOffset.current) isAtEnd.current = false;
    lastOffset.current = contentOffset.y;
  }

  return (
    <ScrollView
      ref={list}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={[styles.rows, contentStyle]}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onContentSizeChange={follow}
      onLayout={follow}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, alignSelf: 'stretch' },
  rows: { gap: ratioW(12), padding: ratioW(16) },
});
