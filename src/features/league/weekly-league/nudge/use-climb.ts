import { useEffect, useEffectEvent, useState } from 'react';
import { useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Sounds } from '#/assets/sounds';
import { useTimers } from '#/hooks/timers';
import { useScreenAudio } from '#/media/global-audio';

/** The columns grow in steps, each with its own sound. The sounds get higher. */
const SOUNDS = [Sounds.nudge_01, Sounds.nudge_02, Sounds.nudge_03];
export const STEPS = SOUNDS.length;

const SPRING = { mass: 1, damping: 10, stiffness: 100 };

/**
 * The pause before the first step, in which the learner can look at the chart, and the pause between two
 * steps. Both in milliseconds.
 */
const START = 2000;
const PAUSE = 200;

/**
 * Lets the columns of a chart grow in steps. `climbed` is an animated value, the number of steps so far.
 * `isOver` is true after the last one.
 */
export function useClimb() {
  const climbed = useSharedValue(0);
  const [done, setDone] = useState(0);
  const play = useScreenAudio();
  const after = useTimers();
  const sound = useEffectEvent(() => play(SOUNDS[done - 1]));

  useEffect(() => {
    sound();
    if (done === STEPS) return undefined;
    const climb = () =>
      climbed.set(
        withSpring(done + 1, SPRING, (isFinished) => {
          if (isFinished) scheduleOnRN(setDone, done + 1);
        }),
      );
    return after(done ? PAUSE : START, climb);
  }, [done, climbed, after]);

  return { climbed, isOver: done === STEPS };
}
