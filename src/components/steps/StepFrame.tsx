import { useRef, useState, type ComponentProps, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type View,
} from 'react-native';
import Animated from 'react-native-reanimated';

import { measureOnScreen } from '#/platform/drawing/place-on-screen';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { IntoSight } from './into-sight';

/** Kept free under a step's last control. */
export const STEP_FOOT = ratioH(72) - CommonSize.heightBottomWithoutIphoneX;

interface Props {
  /** As `useStepExit` gives it. */
  fading?: ComponentProps<typeof Animated.View>['style'];
  /** The question. It takes the room that the footer leaves, and scrolls where that is too little. */
  children: ReactNode;
  /** Where room is short, the question's end shows first: what stands above is no more than a hint. */
  showsEnd?: boolean;
  /** What answers it: always in reach. */
  footer?: ReactNode;
}

/** Left free below what is brought into sight: toasts lie there. */
const ROOM_BELOW = ratioW(64);

function useIntoSightScroll() {
  const scroller = useRef<ScrollView>(null);
  const scrolledBy = useRef(0);
  const [show] = useState(() => (part: View | null) => {
    const frame = scroller.current?.getNativeScrollRef() as View | null | undefined;
    measureOnScreen(frame ?? null, (window) =>
      measureOnScreen(part, (place) => {
        const above = place.py - window.py;
        const below = above + place.height + ROOM_BELOW - window.height;
        // Of what is higher than the window, the beginning shows.
        const way = Math.min(above, Math.max(below, 0));
        if (way) scroller.current?.scrollTo({ y: scrolledBy.current + way });
      }),
    );
  });
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    scrolledBy.current = nativeEvent.contentOffset.y;
  }
  return { scroller, onScroll, show };
}

/** Fills the area that a lesson gives to its step. */
export function StepFrame({ fading, showsEnd = false, children, footer }: Props) {
  const { scroller, onScroll, show } = useIntoSightScroll();
  return (
    <Animated.View style={[styles.step, fading]}>
      <ScrollView
        ref={scroller}
        bounces={false}
        scrollEventThrottle={50}
        onScroll={onScroll}
        onContentSizeChange={() => showsEnd && scroller.current?.scrollToEnd({ animated: false })}
        style={styles.step}
        contentContainerStyle={styles.question}
      >
        <IntoSight value={show}>{children}</IntoSight>
      </ScrollView>
      {footer}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  question: { flexGrow: 1 },
});
