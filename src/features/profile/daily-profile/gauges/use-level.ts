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

/** A gauge's level, from 0 to 1: it rises or falls to each new value, given in percent. */
export function useLevel(percent = 0) {
  const level = useSharedValue(0);
  useEffect(() => {
    level.set(withTiming(Math.min(Math.max(percent / 100, 0), 1), RISE));
  }, [level, percent]);
  return level;
}

/** Runs from 0 to 1 over and over while somebody can see it. */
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
