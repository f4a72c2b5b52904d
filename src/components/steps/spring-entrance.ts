import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { CommonSize } from '#/theme/sizes';

export const SPRING = { damping: 11, stiffness: 70, mass: 1 };

/** Milliseconds after which `SPRING` is within a hundredth of its goal. */
export const SPRING_REST = 850;

/** How far above or below their place the parts of a step wait, in points. They are out of sight there. */
const FAR = 500;
const ASIDE = CommonSize.srcWidth / 2;

/** Lets the parts of a step spring in from all sides, and out again. */
export function useSpringEntrance() {
  const away = useSharedValue(1);
  useEffect(() => away.set(withSpring(0, SPRING)), [away]);

  return {
    leave: () => away.set(withSpring(1, SPRING)),
    /** Brings the parts back after `leave`, in case the step stays. */
    comeBack: () => away.set(withSpring(0, SPRING)),
    fromAbove: useAnimatedStyle(() => ({ transform: [{ translateY: -FAR * away.get() }] })),
    fromBelow: useAnimatedStyle(() => ({ transform: [{ translateY: FAR * away.get() }] })),
    fromLeft: useAnimatedStyle(() => ({ transform: [{ translateX: -ASIDE * away.get() }] })),
    fromRight: useAnimatedStyle(() => ({ transform: [{ translateX: ASIDE * away.get() }] })),
  };
}
