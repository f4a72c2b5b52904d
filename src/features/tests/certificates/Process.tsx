import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Gradient } from '#/components/graphics/Gradient';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

const FILL_MS = 1000;

/** Limits the progress to 0–100. An invalid number becomes 0. */
const toPercent = (progress: number | string) => Math.min(100, Math.max(0, Number(progress) || 0));

interface Props {
  data: { progress: number | string };
  height?: number;
}

/** A progress bar that fills up to a percentage. */
export function Process({ data: { progress }, height = 8 }: Props) {
  const percent = toPercent(progress);
  const filled = useSharedValue(0);

  useEffect(() => {
    filled.set(withTiming(percent, { duration: FILL_MS }));
  }, [filled, percent]);

  const shape = { height: ratioH(height), borderRadius: ratioH(height) / 2 };
  const filling = useAnimatedStyle(() => ({ width: `${filled.value}%` }));

  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.track, shape]}
    >
      <Animated.View style={[styles.fill, shape, filling]}>
        <Gradient
          colors={[CommonColors.jade_green, CommonColors.jade_green1]}
          style={styles.colors}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    width: '100%',
    overflow: 'hidden',
    backgroundColor: CommonColors.white1,
  },
  fill: { overflow: 'hidden' },
  colors: { flex: 1 },
});
