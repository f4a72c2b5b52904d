import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedProps,
  useAnimatedReaction,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

const DELAY_MS = 400;
/**
 * How long each text below the ring takes until it is ticked off, in milliseconds. Then the next one starts.
 */
export const TEXT_MS = 2200;
const reduceMotion = ReduceMotion.Never;

/** Milliseconds until the ring is full. */
export const fillingTime = (texts: number) => DELAY_MS + TEXT_MS * texts;

/** Animates a value to 100 in three surges. Each surge nearly stops halfway, which looks like a pause. */
function inSurges(duration: number) {
  const first = Math.floor(duration / 3);
  const second = Math.floor(((duration - first) / 5) * 3);
  const third = duration - first - second;
  const surge = (to: number, time: number, ...[x1, y1, x2, y2]: [number, number, number, number]) =>
    withTiming(to, { duration: time, easing: Easing.bezier(x1, y1, x2, y2), reduceMotion });

  return withSequence(
    reduceMotion,
    surge((100 * 4) / 9, first, 0.53, 1.07, 0.52, 0.17),
    surge((100 * 7) / 9, second, 0.48, 1.02, 0.56, 0.2),
    surge(100, third, 0.3, 0.96, 0.56, 0.2),
  );
}

/** A ring that fills while the texts beneath it are ticked off. A number inside it climbs to 99%. */
export function CustomCircleProgress({ texts }: { texts: number }) {
  const filled = useSharedValue(0);
  useEffect(() => {
    filled.set(withDelay(DELAY_MS, inSurges(TEXT_MS * texts), reduceMotion));
  }, [filled, texts]);
  const isStill = useReducedMotion();

  return (
    <View style={styles.place}>
      <Animated.View style={[styles.picture, !isStill && turning]}>
        <Image source={Pictures.img_circle_progress} style={styles.picture} />
      </Animated.View>
      <View style={styles.disc}>
        <StagedCircularProgress filled={filled} />
        <Percentage filled={filled} />
      </View>
    </View>
  );
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

const RADIUS = 83;
const STROKE = 10;
const LENGTH = 2 * Math.PI * RADIUS;
const CENTRE = RADIUS + STROKE;
const ring = { cx: CENTRE, cy: CENTRE, r: RADIUS, strokeWidth: STROKE, fill: 'none' };

function StagedCircularProgress({ filled }: { filled: SharedValue<number> }) {
  // An empty arc is shifted by one more than the ring's length. Otherwise its round end would show as a dot.
  const arc = useAnimatedProps(() => ({
    strokeDashoffset: (LENGTH + 1) * (1 - filled.value / 100),
  }));

  return (
    <Svg viewBox={`0 0 ${2 * CENTRE} ${2 * CENTRE}`} style={styles.ring}>
      <Defs>
        <LinearGradient id="road-ring">
          <Stop offset={0} stopColor={CommonColors.jade_green} />
          <Stop offset={1} stopColor={CommonColors.jade_green1} />
        </LinearGradient>
      </Defs>
      <Circle {...ring} stroke={CommonColors.white1} />
      <AnimatedCircle
        {...ring}
        stroke="url(#road-ring)"
        strokeLinecap="round"
        strokeDasharray={[LENGTH, 2 * LENGTH]}
        animatedProps={arc}
      />
    </Svg>
  );
}

/**
 * The number inside the ring. It is a component of its own, so that nothing else renders when it changes.
 */
function Percentage({ filled }: { filled: SharedValue<number> }) {
  const [progress, setProgress] = useState(1);
  useAnimatedReaction(
    () => Math.max(Math.floor(filled.value) - 1, 1),
    (now, before) => {
      if (before !== null && now !== before) scheduleOnRN(setProgress, now);
    },
  );
  return (
    <Text size={40} weight="semibold" style={styles.number}>
      {progress}%
    </Text>
  );
}

/** Turns the picture slowly. This is a CSS animation, which stays smooth while JavaScript is busy. */
const turning = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 25_000,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: ratioW(215.5), height: ratioW(215.5) },
  disc: {
    position: 'absolute',
    width: ratioW(170),
    height: ratioW(170),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: CommonColors.white1,
    borderRadius: ratioW(85),
    backgroundColor: CommonColors.white,
  },
  ring: {
    position: 'absolute',
    width: 2 * ratioW(RADIUS),
    height: 2 * ratioW(RADIUS),
    transform: [{ rotate: '-90deg' }],
  },
  number: { fontVariant: ['tabular-nums'], color: CommonColors.blue1 },
});
