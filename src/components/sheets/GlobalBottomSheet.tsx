import { useEffect, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';

interface Props {
  children: ReactNode;
  visible: boolean;
  /** How far the panel slides down to hide. Must be at least the panel's height. */
  height?: number;
  /** Milliseconds to slide in. Sliding out takes half as long. */
  duration?: number;
  bgColor?: string;
  wrapStyle?: StyleProp<ViewStyle>;
}

/** A panel at the bottom edge of its screen, which stays mounted while it is hidden. */
export function GlobalBottomSheet({
  children,
  visible,
  height = 500,
  duration = 200,
  bgColor = CommonColors.white,
  wrapStyle,
}: Props) {
  const shift = useSharedValue(height);

  useEffect(() => {
    const way = visible ? { to: 0, duration } : { to: height, duration: duration / 2 };
    shift.set(withTiming(way.to, { duration: way.duration }));
  }, [shift, visible, height, duration]);

  const reach = useOutOfSight(!visible);
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: shift.value }] }));

  return (
    <Animated.View
      {...reach}
      testID="bottom-sheet"
      style={[styles.panel, { backgroundColor: bgColor }, wrapStyle, sliding]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ panel: { position: 'absolute', bottom: 0, left: 0, right: 0 } });
