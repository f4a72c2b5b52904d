import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { StandsStill, useTimers } from '#/hooks/timers';

/** The timing of a step's exit, in milliseconds. */
interface Exit {
  /** How long the step stays as it is, so that the learner can take in the result. */
  wait?: number;
  /** How long the step then fades out. With 0, it stays visible until the next step replaces it. */
  fade?: number;
  /** How long after the start of the fade `onNext` is called. By default, at the end of the fade. */
  handOverAfter?: number;
}

/** How long most steps take to fade out, in milliseconds. */
const FADE = 350;

/**
 * Lets a step of a lesson fade in and out, and calls `onNext` when it has left. `onNext` is called only
 * once, however often `leave` is called, and never after the step has unmounted. `fading` is the style of
 * the step's outermost view.
 */
export function useStepExit(onNext: (() => void) | undefined, { fadeIn = 0 } = {}) {
  const opacity = useSharedValue(fadeIn ? 0 : 1);
  const [exit, setExit] = useState<Exit & { since: number }>();
  /** The duration of the fade-out in milliseconds, or 0 before it begins. */
  const [fadeOut, setFade] = useState(0);
  const hasBegun = useRef(false);
  const after = useTimers();

  useEffect(() => {
    if (fadeIn) opacity.set(withTiming(1, { duration: fadeIn }));
  }, [fadeIn, opacity]);

  // Called by a timer, not at the end of the fade, because animations never end in a hidden browser tab.
  const handOver = useEffectEvent(() => onNext?.());
  useEffect(() => {
    if (!exit) return undefined;
    const { wait = 0, fade = FADE, handOverAfter = fade, since } = exit;
    // The wait began when `leave` was called. A slow phone has spent some of it on rendering the result, so
    // only the rest is left.
    const left = wait - (performance.now() - since);
    const timers = [
      after(left, () => fade && setFade(fade)),
      after(left + handOverAfter, () => handOver()),
    ];
    return () => timers.forEach((callOff) => callOff());
  }, [exit, after]);

  // If a window opens during the fade, the step becomes fully visible again behind it. The fade starts over
  // when the window has closed.
  const isStill = use(StandsStill);
  useEffect(() => {
    if (!fadeOut) return;
    // The step fades even if the phone is set to reduce motion. Otherwise it would vanish at once, and the
    // screen would stay empty until `onNext` is called.
    const manner = { duration: fadeOut, reduceMotion: ReduceMotion.Never };
    opacity.set(isStill ? 1 : withTiming(0, manner));
  }, [fadeOut, isStill, opacity]);

  return {
    /**
     * Starts the exit. Returns false if the step is already leaving. The caller must then not count or save
     * the answer a second time.
     */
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
