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

/** How long the header, the praise, the skills and the buttons each take to appear, in milliseconds. */
const HEADER = 600;
const PRAISE = 300;
const SKILLS = 600;
const BUTTONS = 200;

/**
 * Moves a value from `from` to `to` during one step of the animation, counted from 0. The value stays
 * constant before and after that step.
 */
function during(progress: number, step: number, from: number, to: number) {
  'worklet';
  return interpolate(progress, [step, step + 1], [from, to], Extrapolation.CLAMP);
}

/** The result's entrance animation: its parts appear one after another. */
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
