import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { StandsStill, useTimers } from '#/hooks/timers';

/** All in milliseconds. */
interface Exit {
  /** The step stays as it is for so long, for the learner to take the result in. */
  wait?: number;
  /** Then it fades out; with 0 it stays in sight until the next step takes its place. */
  fade?: number;
  /** From the start of the fade to the hand-over, where that isn't the fade's end. */
  handOverAfter?: number;
}

/** How long most steps take to fade out. */
const FADE = 350;

/**
 * How a step of a lesson comes and goes. It hands over once, however often it is told to leave, and
 * not at all when it has been taken away before. `fading` is the style of the step's outermost view.
 */
export function useStepExit(onNext: (() => void) | undefined, { fadeIn = 0 } = {}) {
  const opacity = useSharedValue(fadeIn ? 0 : 1);
  const [exit, setExit] = useState<Exit & { since: number }>();
  /** Milliseconds of the fade, once that has begun. */
  const [fadeOut, setFade] = useState(0);
  const hasBegun = useRef(false);
  const after = useTimers();

  useEffect(() => {
    if (fadeIn) opacity.set(withTiming(1, { duration: fadeIn }));
  }, [fadeIn, opacity]);

  // By the clock, not by the animation's end: that one never comes in a tab out of sight.
  const handOver = useEffectEvent(() => onNext?.());
  useEffect(() => {
    if (!exit) return undefined;
    const { wait = 0, fade = FADE, handOverAfter = fade, since } = exit;
    // The wait began with the answer, and a slow phone has spent some of it on drawing the verdict.
    const left = wait - (performance.now() - since);
    const timers = [
      after(left, () => fade && setFade(fade)),
      after(left + handOverAfter, () => handOver()),
    ];
    return () => timers.forEach((callOff) => callOff());
  }, [exit, after]);

  // Whoever reads what lies over the step, or reports it, finds it as it was.
  const isStill = use(StandsStill);
  useEffect(() => {
    if (!fadeOut) return;
    // Cut short, the fade would leave an empty step until the hand-over.
    const manner = { duration: fadeOut, reduceMotion: ReduceMotion.Never };
    opacity.set(isStill ? 1 : withTiming(0, manner));
  }, [fadeOut, isStill, opacity]);

  return {
    /** False when the step is leaving already: what goes with leaving has then been done too. */
    leave(how: Exit = {}) {
      if (hasBegun.current) return false;
      hasBegun.current = true;
      setExit({ ...how, since: performance.now() });
      return true;
    },
    isLeaving: exit !== undefined,
    fading: useAnimatedStyle(() => ({ opacity: opacity.get() })),
  };
}
