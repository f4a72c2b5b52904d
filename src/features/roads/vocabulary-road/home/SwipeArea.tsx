import { useRef, type ReactNode } from 'react';
import { StyleSheet, type View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { DRAG_AFTER } from '#/components/drag-after';
import { useDraggedView } from '#/platform/input/mouse-drag';

import { stepOfSwipe } from './carousel';

/** How far the card follows the finger, as a share of the distance that the finger has moved. */
const FOLLOWING = 0.35;
const BACK = { damping: 18, stiffness: 220, mass: 0.6 };

/** An area in which a swipe leads to the next or the previous level. */
export function SwipeArea({
  onStep,
  children,
}: {
  onStep: (by: number) => void;
  children: ReactNode;
}) {
  const area = useRef<View>(null);
  useDraggedView(area);
  const start = useSharedValue(0);
  const shift = useSharedValue(0);

  const pan = Gesture.Pan()
    .withTestId('level-swipe')
    // Only sideways swipes count, because vertical ones scroll the missions.
    .activeOffsetX([-DRAG_AFTER * 2, DRAG_AFTER * 2])
    .failOffsetY([-DRAG_AFTER * 2, DRAG_AFTER * 2])
    .onBegin(({ absoluteX }) => start.set(absoluteX))
    .onUpdate(({ absoluteX }) => shift.set((absoluteX - start.get()) * FOLLOWING))
    .onEnd(({ absoluteX }, isDone) => {
      const step = isDone ? stepOfSwipe(absoluteX - start.get()) : 0;
      if (step) scheduleOnRN(onStep, step);
    })
    .onFinalize(() => shift.set(withSpring(0, BACK)));
  const following = useAnimatedStyle(() => ({ transform: [{ translateX: shift.value }] }));

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <Animated.View ref={area} style={[styles.area, following]}>
        {children}
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ area: { flex: 1, alignItems: 'center' } });
