import { useEffect } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { Gradient } from '../graphics/Gradient';

/** A breath of the colour, from and to nothing. */
const HIGHLIGHT = ['00', '40', '00'].map((alpha) => CommonColors.gray5 + alpha);

interface Props {
  sweepMs?: number;
  style?: StyleProp<ViewStyle>;
}

/** A grey block with a light passing over it, in the place of something that is loading. */
export function Shimmer({ sweepMs = 900, style }: Props) {
  const sweep = useSharedValue(0);

  useEffect(() => {
    sweep.set(withRepeat(withTiming(1, { duration: sweepMs, easing: Easing.linear }), -1));
    return () => cancelAnimation(sweep);
  }, [sweep, sweepMs]);

  const sweeping = useAnimatedStyle(() => ({
    transform: [{ translateX: `${sweep.value * 200 - 100}%` }],
  }));

  return (
    <View style={[styles.block, style]}>
      <Animated.View style={[styles.highlight, sweeping]}>
        <Gradient colors={HIGHLIGHT} style={styles.fill} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    flex: 1,
    // Browsers would else take no notice of its own height or width.
    flexBasis: 'auto',
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray6,
    overflow: 'hidden',
  },
  highlight: { position: 'absolute', ...absoluteStyle },
  fill: { flex: 1 },
});
