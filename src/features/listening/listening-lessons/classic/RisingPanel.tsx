import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { SPRING } from '#/components/steps/spring-entrance';

interface Props extends Pick<ComponentProps<typeof Animated.View>, 'style'> {
  /**
   * Whether the panel appears only after the step has opened. The content above it then moves up while the
   * panel rises.
   */
  makesRoom?: boolean;
  children: ReactNode;
}

/** Animates the panel at the bottom of a step. */
export function RisingPanel({ style, makesRoom = false, children }: Props) {
  const height = useSharedValue(0);
  const rising = useAnimatedStyle(() => (makesRoom ? { height: height.get() } : {}));
  return (
    <Animated.View style={[style, rising]}>
      <View
        onLayout={({ nativeEvent }) => height.set(withSpring(nativeEvent.layout.height, SPRING))}
      >
        {children}
      </View>
    </Animated.View>
  );
}
