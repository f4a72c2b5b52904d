import { useEffect, useState } from 'react';
import {
  Easing,
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ratioH, ratioW } from '#/theme/scale';

/** Milliseconds before the animation starts, so that the screen's own transition comes first. */
const DELAY_MS = 650;
const SLIDE_MS = 750;

const HEIGHT_BACKGROUND_COLOR_LINEAR = ratioH(812);
export const WIDTH_CHARACTER_INFORMATION = ratioW(164);
export const RIGHT_CHARACTER_INFORMATION = 40;

/**
 * The outline's entrance animation. The panel slides up from below the screen, and the character's card
 * slides in from the right a little more slowly.
 */
export function useEntrance() {
  const progress = useSharedValue(0);
  const [hasArrived, setArrived] = useState(false);

  useEffect(() => {
    const slide = { duration: SLIDE_MS, easing: Easing.inOut(Easing.quad) };
    const arrive = (isFinished?: boolean) => {
      'worklet';
      if (isFinished) scheduleOnRN(setArrived, true);
    };
    progress.set(withDelay(DELAY_MS, withTiming(3, slide, arrive)));
  }, [progress]);

  const panel = useAnimatedStyle(() => {
    const way = [HEIGHT_BACKGROUND_COLOR_LINEAR, 0];
    const translateY = interpolate(progress.get(), [0, 2], way, Extrapolation.CLAMP);
    return { transform: [{ translateY }] };
  });
  const character = useAnimatedStyle(() => {
    const way = [RIGHT_CHARACTER_INFORMATION + WIDTH_CHARACTER_INFORMATION, 0];
    const translateX = interpolate(progress.get(), [0, 3], way, Extrapolation.CLAMP);
    return { transform: [{ translateX }] };
  });
  return { panel, character, hasArrived };
}
