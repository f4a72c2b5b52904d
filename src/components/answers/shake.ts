import { useEffect } from 'react';
import {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

/**
 * The parts of a shake, in milliseconds. `OUTER_LEG` goes from the middle to a side or back, `LEG` from side
 * to side.
 */
const OUTER_LEG = 75;
const LEG = 87.5;
export const SHAKE_DURATION = 2 * OUTER_LEG + 4 * LEG;

/** A value that swings from `-reach` to `reach` a few times when `isOn` turns true, and ends at 0. */
function useSwing(isOn: boolean, reach: number) {
  const swing = useSharedValue(0);

  useEffect(() => {
    if (!isOn) return;
    swing.value = withSequence(
      withTiming(-reach, { duration: OUTER_LEG }),
      withTiming(reach, { duration: LEG }),
      withTiming(-reach, { duration: LEG }),
      withTiming(reach, { duration: LEG }),
      withTiming(-reach, { duration: LEG }),
      withTiming(0, { duration: OUTER_LEG }),
    );
    return () => {
      cancelAnimation(swing);
      swing.value = 0;
    };
  }, [isOn, reach, swing]);

  return swing;
}

/** A style that rocks a view about its middle when `isOn` turns true. */
export function useShake(isOn: boolean, degrees: number) {
  const angle = useSwing(isOn, degrees);
  return useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));
}

/** A style that shakes a view sideways when `isOn` turns true. For views that are too wide to rock. */
export function useSidewaysShake(isOn: boolean, points: number) {
  const offset = useSwing(isOn, points);
  return useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
}
