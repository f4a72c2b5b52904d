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
  /** The value at which the timeline ends, usually the number of stages. It starts at 0. */
  length: number;
  /** How long the whole timeline takes, in milliseconds. */
  duration: number;
  easing?: EasingFunction;
  /** The timeline waits until this is true, then runs once. */
  isStarted?: boolean;
  onEnd?: () => void;
}

/**
 * Returns a value that makes `Staged` elements appear one after another, and whether it has reached its end.
 * Each element appears during its own part of the timeline.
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
    // Jumps to the end, in case the system has delayed the animation.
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

/** Whether a timeline has passed a moment. */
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
  /**
   * The part of the timeline in which the element appears. Before `from` it is invisible and can't be
   * pressed. At `to` it is fully there.
   */
  from: number;
  to: number;
  /** Where the element starts, in points to the right of its place and below it. */
  x?: number;
  y?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Staged({ time, from, to, x = 0, y = 0, style, children }: Props) {
  const reach = useOutOfSight(!useHasPassed(time, from));

  const appearing = useAnimatedStyle(() => {
    const shown = Math.min(Math.max((time.value - from) / (to - from), 0), 1);
    /** The part of the way that is left, squared so that the element slows down as it arrives. */
    const left = (1 - shown) ** 2;
    return { opacity: shown, transform: [{ translateX: x * left }, { translateY: y * left }] };
  });

  return (
    <Animated.View {...reach} style={[style, appearing]}>
      {children}
    </Animated.View>
  );
}
