import { useEffect, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { CommonSize } from '#/theme/sizes';

const SLIDE = { duration: 400, easing: Easing.out(Easing.cubic) };

interface Props {
  from: 'left' | 'below';
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Slides its content into the screen when it is mounted. */
export function SlideIn({ from, style, children }: Props) {
  const away = useSharedValue(1);
  useEffect(() => away.set(withTiming(0, SLIDE)), [away]);
  const sliding = useAnimatedStyle(() => ({
    transform: [
      from === 'left'
        ? { translateX: -CommonSize.srcWidth * away.get() }
        : { translateY: CommonSize.srcHeight * away.get() },
    ],
  }));
  return <Animated.View style={[style, sliding]}>{children}</Animated.View>;
}
