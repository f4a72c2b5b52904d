import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type EasingFunction,
} from 'react-native-reanimated';

import { useTimers } from '#/hooks/timers';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /**
   * Milliseconds until the bar is full, or a function that returns them. The function receives the share
   * that is already filled, from 0 to 1.
   */
  duration: number | ((filled: number) => number);
  easing?: EasingFunction;
  /** The bar stays empty until this is true. */
  isStarted?: boolean;
  /** The track's style. */
  style?: StyleProp<ViewStyle>;
  fillStyle?: StyleProp<ViewStyle>;
  onFull?: () => void;
}

/** A bar that fills over time. When `duration` changes, it continues from where it is. */
export function FillingBar({
  duration,
  easing = Easing.inOut(Easing.quad),
  isStarted = true,
  style,
  fillStyle,
  onFull,
}: Props) {
  const fraction = useSharedValue(0);
  const after = useTimers();
  const end = useEffectEvent(() => onFull?.());
  const fill = useEffectEvent((ms: number) => {
    fraction.set(withTiming(1, { duration: ms, easing, reduceMotion: ReduceMotion.Never }));
  });

  useEffect(() => {
    if (!isStarted) return undefined;
    const ms = typeof duration === 'function' ? duration(fraction.get()) : duration;
    fill(ms);
    return after(ms, () => end());
  }, [duration, isStarted, fraction, after]);

  const filling = useAnimatedStyle(() => ({ width: `${fraction.value * 100}%` }));

  return (
    <View style={[styles.track, style]}>
      <Animated.View style={[styles.fill, fillStyle, filling]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    width: ratioW(280),
    height: ratioW(12),
    borderRadius: ratioW(10),
    overflow: 'hidden',
    backgroundColor: CommonColors.white_02,
  },
  fill: { height: '100%', borderRadius: ratioW(10), backgroundColor: CommonColors.white },
});
