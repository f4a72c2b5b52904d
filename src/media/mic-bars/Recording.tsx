import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface BarProps {
  width?: number;
  height: number;
  /** The factor by which the bar stretches, and how long that takes, in milliseconds. */
  peak: number;
  duration: number;
}

/** The durations differ, so that the bars never move in step. */
const BARS: readonly BarProps[] = [
  { height: 25, peak: 1.3, duration: 300 },
  { height: 40, peak: 1.2, duration: 400 },
  { height: 22, peak: 1.3, duration: 350 },
];

function Bar({ width = 12, height, peak, duration }: BarProps) {
  const scale = useSharedValue(1);
  useEffect(() => {
    scale.set(withRepeat(withTiming(peak, { duration }), -1, true));
  }, [scale, peak, duration]);
  const motion = useAnimatedStyle(() => ({ transform: [{ scaleY: scale.get() }] }));

  const size = { width: ratioW(width), height: ratioW(height) };
  return <Animated.View style={[styles.bar, size, motion]} />;
}

/** Moving bars that show that a recording is in progress. Three by default. */
export const Recording = ({ bars = BARS }) => (
  <View style={styles.row}>
    {bars.map((bar, place) => (
      <Bar key={place} {...bar} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  bar: { borderRadius: ratioW(14), backgroundColor: CommonColors.white },
});
