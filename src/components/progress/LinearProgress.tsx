import { useEffect } from 'react';
import { StyleSheet, View, type DimensionValue } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { AppConfig, scaledIphone11Size } from '#/theme/app-config';
import { CommonColors } from '#/theme/colors';

import { Gradient } from '../graphics/Gradient';
import { filledPercent } from './road';

interface Props {
  /** In percent. For a lesson without steps, it may be NaN or infinity, which show as 0. */
  progress?: number;
  color?: string;
  isGradient?: boolean;
  gradientColors?: readonly string[];
  unfilledColor?: string;
  borderWidth?: number;
  borderColor?: string;
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  animationType?: 'timing' | 'spring';
  /** In milliseconds. */
  animationConfig?: { duration?: number; delay?: number };
  /** `false` fills from the right. */
  startFromLeft?: boolean;
}

/** A progress bar that moves smoothly to each new percentage. */
export function LinearProgress({
  progress = 50,
  color = AppConfig.color.blue,
  isGradient = false,
  gradientColors = CommonColors.greenGradient,
  unfilledColor = '#F8F8FB',
  borderWidth = 0,
  borderColor = 'black',
  width = '92%',
  height = scaledIphone11Size(5),
  borderRadius = scaledIphone11Size(36),
  animationType = 'timing',
  animationConfig: { duration = 500, delay = 150 } = {},
  startFromLeft = true,
}: Props) {
  const percent = filledPercent(progress, 100);
  const filled = useSharedValue(0);

  useEffect(() => {
    const move = animationType === 'spring' ? withSpring : withTiming;
    filled.set(withDelay(delay, move(percent, { duration })));
  }, [filled, percent, animationType, duration, delay]);

  // The fill is as wide as the track and slides in, so that its rounded end always shows.
  const sliding = useAnimatedStyle(() => ({
    left: `${startFromLeft ? filled.value - 100 : 100 - filled.value}%`,
  }));

  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel="Tiến trình bài học"
      aria-valuemin={0}
      aria-valuenow={Math.round(percent)}
      aria-valuemax={100}
      style={[
        styles.track,
        { width, height, borderRadius, borderWidth, borderColor, backgroundColor: unfilledColor },
      ]}
    >
      <Animated.View testID="linear-progress-fill" style={[styles.fill, sliding]}>
        <Gradient
          colors={isGradient ? gradientColors : [color, color]}
          style={[styles.paint, { borderRadius }]}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { overflow: 'hidden' },
  fill: { position: 'absolute', width: '100%', height: '100%' },
  paint: { flex: 1 },
});
