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

/** The free space below a step's last control. */
export const STEP_FOOT = ratioH(72) - CommonSize.heightBottomWithoutIphoneX;

interface Props {
  /** The style of the same name from `useStepExit`. */
  fading?: ComponentProps<typeof Animated.View>['style'];
  /** The question. It gets the space that the footer leaves, and scrolls if that is too little. */
  children: ReactNode;
  /**
   * If the question doesn't fit, shows its end first. Use it for questions whose beginning is only a hint.
   */
  showsEnd?: boolean;
  /** The controls with which the learner answers. They are always visible. */
  footer?: ReactNode;
}

/** The free space below a part that has been scrolled into view. Toasts appear there. */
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
        // A part that is higher than the visible area shows its beginning.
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

/** The frame of a lesson step. It fills the area that the lesson gives to the step. */
export function StepFrame({ fading, showsEnd = false, children, footer }: Props) {
  const { scroller, onScroll, show } = useIntoSightScroll();
  return (
    <Animated.View style={[styles.step, fading]}>
      <ScrollView
        ref={scroller}
        bounces={false}
        scrollEventThrottle={16}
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
