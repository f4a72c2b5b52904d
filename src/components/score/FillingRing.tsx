import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import { ratioW } from '#/theme/scale';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

const FILL_AFTER_MS = 200;

export const RING = { radius: ratioW(36), strokeWidth: ratioW(9) };

interface Props {
  /** How much of the ring is filled, from 0 to 1. */
  share: number;
  /**
   * The radius to the middle of the line, in points. If `size` is given, the whole ring is scaled to that
   * width.
   */
  radius?: number;
  strokeWidth?: number;
  size?: number;
  /** Milliseconds that the ring takes to fill. */
  duration?: number;
  /** Set for a ring that shows how much time has passed. It fills evenly and without a delay. */
  isClock?: boolean;
  color: string;
  track: string;
  /** Shown in the middle. */
  children?: ReactNode;
}

/** A closed ring that fills from its top. */
export function FillingRing({
  share,
  radius = RING.radius,
  strokeWidth = RING.strokeWidth,
  size,
  duration = 400,
  isClock = false,
  color,
  track,
  children,
}: Props) {
  const filled = useSharedValue(0);
  useEffect(() => {
    const timing = isClock
      ? { duration, easing: Easing.linear, reduceMotion: ReduceMotion.Never }
      : { duration, easing: Easing.out(Easing.ease) };
    const filling = withTiming(share, timing);
    filled.set(share && (isClock ? filling : withDelay(FILL_AFTER_MS, filling)));
  }, [filled, share, duration, isClock]);

  const length = 2 * Math.PI * radius;
  const filledPart = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - filled.get()),
    // An empty line would still show a dot, because its ends are round.
    strokeOpacity: filled.get() > 0 ? 1 : 0,
  }));

  const span = 2 * radius + strokeWidth;
  const place = { width: size ?? span, height: size ?? span };
  const ring = { cx: span / 2, cy: span / 2, r: radius, strokeWidth, fill: 'none' };

  return (
    <View style={place}>
      <View style={styles.fromTop}>
        <Svg {...place} viewBox={`0 0 ${span} ${span}`}>
          <Circle {...ring} stroke={track} />
          <AnimatedCircle
            {...ring}
            stroke={color}
            strokeLinecap="round"
            strokeDasharray={[length, length]}
            animatedProps={filledPart}
          />
        </Svg>
      </View>
      <View style={styles.middle}>{children}</View>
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
