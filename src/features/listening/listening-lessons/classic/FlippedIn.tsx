/*
 * Turns its children from edge-on to flat once, when it mounts. Showing the flip again takes a new
 * mount, for example through a changed `key`.
 */
import { useEffect, type ReactNode } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** Flips its children into view. */
export function FlippedIn({ children }: { children: ReactNode }) {
  // At 90 degrees the content is edge-on and can't be seen.
  const angle = useSharedValue(90);
  useEffect(() => angle.set(withTiming(0, { duration: 400 })), [angle]);
  const turning = useAnimatedStyle(() => ({
    transform: [{ perspective: 800 }, { rotateX: `${angle.get()}deg` }],
  }));
  return <Animated.View style={turning}>{children}</Animated.View>;
}
