import { useEffect, useState } from 'react';
import {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Milliseconds in which the header, the praise, the skills and the buttons come in. */
const HEADER = 600;
const PRAISE = 300;
const SKILLS = 600;
const BUTTONS = 200;

/** Goes one way in one of the steps, counted from 0, and rests before and after. */
function during(progress: number, step: number, from: number, to: number) {
  'worklet';
  return interpolate(progress, [step, step + 1], [from, to], Extrapolation.CLAMP);
}

/** Brings the result in, one part after the other. */
export function useEntrance() {
  const progress = useSharedValue(0);
  const [hasArrived, setArrived] = useState(false);

  useEffect(() => {
    const arrive = (isFinished?: boolean) => {
      'worklet';
      if (isFinished) scheduleOnRN(setArrived, true);
    };
    progress.set(
      withSequence(
        withTiming(1, { duration: HEADER }),
        withTiming(2, { duration: PRAISE }),
        withTiming(3, { duration: SKILLS }),
        withTiming(4, { duration: BUTTONS }, arrive),
      ),
    );
  }, [progress]);

  const header = useAnimatedStyle(() => ({
    transform: [
      { translateY: during(progress.get(), 0, 300, 0) },
      { scale: during(progress.get(), 0, 1.5, 1) },
    ],
  }));
  const praise = useAnimatedStyle(() => ({ opacity: during(progress.get(), 1, 0, 1) }));
  const skills = useAnimatedStyle(() => ({
    transform: [{ translateX: during(progress.get(), 2, -400, 0) }],
  }));
  const buttons = useAnimatedStyle(() => ({ opacity: during(progress.get(), 3, 0, 1) }));
  return { header, praise, skills, buttons, hasArrived };
}
