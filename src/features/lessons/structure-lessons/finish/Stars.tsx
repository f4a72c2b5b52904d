import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

/** Milliseconds until all three stars have popped in. */
const POPPING = 700;

/**
 * The three stars, from left to right. Each has the given `scales` when the animation's progress reaches the
 * values in `at`.
 */
const STARS = [
  { at: [0, 0.3, 0.5, 1], scales: [0, 1.35, 1, 1], isMiddle: false },
  { at: [0, 0.5, 0.65, 0.85, 1], scales: [0, 1, 1.35, 1, 1], isMiddle: true },
  { at: [0, 0.65, 0.85, 0.95, 1], scales: [0, 0, 1, 1.35, 1], isMiddle: false },
];

/** Three stars that pop in one after another. */
export function Stars() {
  const progress = useSharedValue(0);
  useEffect(() => progress.set(withTiming(1, { duration: POPPING })), [progress]);

  return (
    <View style={styles.row}>
      {STARS.map((star, index) => (
        <Star key={index} {...star} progress={progress} />
      ))}
    </View>
  );
}

function Star({
  at,
  scales,
  isMiddle,
  progress,
}: (typeof STARS)[number] & { progress: SharedValue<number> }) {
  const popping = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(progress.get(), at, scales) }],
  }));

  return (
    <Animated.View style={[styles.star, isMiddle && styles.middle, popping]}>
      <Icon
        name="star"
        filled
        size={ratioH(isMiddle ? 64 : 44)}
        color={isMiddle ? CommonColors.yellow : CommonColors.yellow5}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center' },
  star: { paddingHorizontal: ratioH(10) },
  middle: { zIndex: 1, marginHorizontal: -ratioH(25) },
});
