import { useEffect, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

const SPRING = { stiffness: 200, damping: 20, mass: 1 };

/** Milliseconds until the spring has visibly settled. */
export const POP_MS = 500;

/** Springs from half its size to full size when it mounts. */
export function PopIn({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const scale = useSharedValue(0.5);
  useEffect(() => scale.set(withSpring(1, SPRING)), [scale]);
  const growing = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));

  return <Animated.View style={[style, growing]}>{children}</Animated.View>;
}
