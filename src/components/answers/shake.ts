import { useEffect } from 'react';
import {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

/** From the middle to a side and back, and from side to side, in milliseconds. */
const OUTER_LEG = 75;
const LEG = 87.5;
export const SHAKE_DURATION = 2 * OUTER_LEG + 4 * LEG;

/** A value that swings to both sides of 0 once `isOn` turns true. */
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

/** A style that rocks about the middle once `isOn` turns true. */
export function useShake(isOn: boolean, degrees: number) {
  const angle = useSwing(isOn, degrees);
  return useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));
}

/** The same from side to side, for what is too wide to rock. */
export function useSidewaysShake(isOn: boolean, points: number) {
  const offset = useSwing(isOn, points);
  return useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
}
