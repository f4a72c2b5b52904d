import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type EasingFunction,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useOutOfSight } from '#/hooks/out-of-sight';

interface Timeline {
  /** The value that it comes to, from 0: mostly the number of stages. */
  length: number;
  /** Milliseconds for all of it. */
  duration: number;
  easing?: EasingFunction;
  /** It waits until this holds, then runs once. */
  isStarted?: boolean;
  onEnd?: () => void;
}

/**
 * One value that drives a staged entrance, and whether it has come to its end. Each `Staged` element
 * appears on a stretch of it.
 */
export function useTimeline({
  length,
  duration,
  easing = Easing.linear,
  isStarted = true,
  onEnd,
}: Timeline) {
  const time = useSharedValue(0);
  const [isOver, setOver] = useState(false);

  const end = useEffectEvent(() => {
    // Also where the system has held the animation back.
    time.set(length);
    setOver(true);
    onEnd?.();
  });
  const run = useEffectEvent(() => {
    time.set(withTiming(length, { duration, easing, reduceMotion: ReduceMotion.Never }));
    return setTimeout(() => end(), duration);
  });
  useEffect(() => {
    if (!isStarted) return undefined;
    const timer = run();
    return () => clearTimeout(timer);
  }, [isStarted]);

  return [time, isOver] as const;
}

/** Whether a timeline has come past a moment. */
export function useHasPassed(time: SharedValue<number>, moment: number) {
  const [hasPassed, setPassed] = useState(false);
  useAnimatedReaction(
    () => time.value > moment,
    (isNow, before) => {
      if (isNow !== !!before) scheduleOnRN(setPassed, isNow);
    },
  );
  return hasPassed;
}

interface Props {
  time: SharedValue<number>;
  /** Before `from` it can't be seen or pressed; from `to` on it stands in its place. */
  from: number;
  to: number;
  /** Points to the right of its place, and below it, from which it comes. */
  x?: number;
  y?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Staged({ time, from, to, x = 0, y = 0, style, children }: Props) {
  const reach = useOutOfSight(!useHasPassed(time, from));

  const appearing = useAnimatedStyle(() => {
    const shown = Math.min(Math.max((time.value - from) / (to - from), 0), 1);
    /** It slows down as it arrives. */
    const left = (1 - shown) ** 2;
    return { opacity: shown, transform: [{ translateX: x * left }, { translateY: y * left }] };
  });

  return (
    <Animated.View {...reach} style={[style, appearing]}>
      {children}
    </Animated.View>
  );
}
