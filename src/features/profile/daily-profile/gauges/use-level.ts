import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { useAppState } from '#/hooks/app-state';

const RISE = { duration: 1200, easing: Easing.out(Easing.cubic) };

/** An animated value for a gauge's level, from 0 to 1. It glides to each new `percent`. */
export function useLevel(percent = 0) {
  const level = useSharedValue(0);
  useEffect(() => {
    level.set(withTiming(Math.min(Math.max(percent / 100, 0), 1), RISE));
  }, [level, percent]);
  return level;
}

/**
 * An animated value that runs from 0 to 1 again and again while the screen is visible. `duration` is in
 * milliseconds.
 */
export function useFlow(duration: number) {
  const flow = useSharedValue(0);
  const isFocused = useIsFocused();
  const isInSight = useAppState() === 'active' && isFocused;
  useEffect(() => {
    if (!isInSight) return undefined;
    flow.set(0);
    flow.set(withRepeat(withTiming(1, { duration, easing: Easing.linear }), -1));
    return () => cancelAnimation(flow);
  }, [flow, duration, isInSight]);
  return flow;
}
