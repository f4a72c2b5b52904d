import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { SPRING } from '#/components/steps/spring-entrance';

interface Props extends Pick<ComponentProps<typeof Animated.View>, 'style'> {
  /** It comes late: what stands above moves up while it rises. */
  makesRoom?: boolean;
  children: ReactNode;
}

/** Holds the panel at the foot of a step. */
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
