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

/** Points that a learner may have scrolled by mistake. */
const NEAR_END = 24;

interface Props {
  ref?: Ref<ChatListHandle>;
  /**
   * A new row is brought into sight. When an older one grows, or the room shrinks, the newest stays there
   * for a learner who hasn't looked further up.
   */
  followsEnd?: boolean;
  /** At once, without gliding there, and never for a learner who has looked further up. */
  jumps?: boolean;
  /** Changes with each new row, where they are drawn by one child. */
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

  /** A list that has just grown ends below what is in sight: only scrolling back leads away. */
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
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={[styles.rows, contentStyle]}
      scrollEventThrottle={50}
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
