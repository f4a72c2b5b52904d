import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';
import { scoreColor } from './score-band';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

const TRACK = '#BFBFBF25';
const PALETTE = {
  weak: '#D83232',
  middle: CommonColors.yellow5,
  good: CommonColors.green4,
  none: CommonColors.gray4,
};
const RADIUS = ratioW(36);
const STROKE = ratioW(9);
const FILL_AFTER_MS = 200;

interface Props {
  /** The score; absent means that there is none. */
  progress?: number;
  /** In points, like `strokeWidth`. */
  radius?: number;
  strokeWidth?: number;
  /** Milliseconds that the ring takes to fill. */
  duration?: number;
  /** The score of a full ring. */
  max?: number;
}

/** A score as a closed ring that fills from its top. */
export function GlobalCircularProgressV2({
  progress,
  radius = RADIUS,
  strokeWidth = STROKE,
  duration = 400,
  max = 100,
}: Props) {
  const share = Math.min((progress ?? 0) / max, 1);
  const filled = useSharedValue(0);
  useEffect(() => {
    const timing = { duration, easing: Easing.out(Easing.ease) };
    filled.set(share && withDelay(FILL_AFTER_MS, withTiming(share, timing)));
  }, [filled, share, duration]);

  const length = 2 * Math.PI * radius;
  const filledPart = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - filled.get()),
    // The round end of an empty line would still be a dot.
    strokeOpacity: filled.get() > 0 ? 1 : 0,
  }));

  const size = 2 * radius + strokeWidth;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none' };
  const color = scoreColor(progress, PALETTE);
  const bar = { width: radius / 2, height: 2 * strokeWidth, backgroundColor: TRACK };

  return (
    <View style={{ width: size, height: size }}>
      <View style={styles.fromTop}>
        <Svg width={size} height={size}>
          <Circle {...ring} stroke={TRACK} />
          <AnimatedCircle
            {...ring}
            stroke={color}
            strokeLinecap="round"
            strokeDasharray={[length, length]}
            animatedProps={filledPart}
          />
        </Svg>
      </View>
      <View style={[styles.middle, { gap: radius / 5 }]}>
        {progress === undefined ? (
          <>
            <View style={bar} />
            <View style={bar} />
          </>
        ) : (
          <Text size={radius} weight="medium" style={{ color }}>
            {progress}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fromTop: { transform: [{ rotate: '-90deg' }] },
  middle: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
