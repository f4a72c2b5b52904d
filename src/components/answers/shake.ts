import { useEffect } from 'react';
import {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

/** From the middle to a side and back, and from side to side, in milliseconds: 500 in all. */
const OUTER_LEG = 75;
const LEG = 87.5;

/** A style that swings to both sides about the middle once `isOn` turns true. */
export function useShake(isOn: boolean, degrees: number) {
  const angle = useSharedValue(0);

  useEffect(() => {
    if (!isOn) return;
    angle.value = withSequence(
      withTiming(-degrees, { duration: OUTER_LEG }),
      withTiming(degrees, { duration: LEG }),
      withTiming(-degrees, { duration: LEG }),
      withTiming(degrees, { duration: LEG }),
      withTiming(-degrees, { duration: LEG }),
      withTiming(0, { duration: OUTER_LEG }),
    );
    return () => {
      cancelAnimation(angle);
      angle.value = 0;
    };
  }, [isOn, degrees, angle]);

  return useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));
}
