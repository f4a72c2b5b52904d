import { AccessibilityInfo, Animated, Platform } from 'react-native';

let isLittleWanted = false;
const note = (isWanted: boolean) => {
  isLittleWanted = isWanted;
};

/** Finds out whether the learner prefers reduced motion. Must be called before anything moves. */
export function watchMotion() {
  AccessibilityInfo.isReduceMotionEnabled().then(note, () => {});
  AccessibilityInfo.addEventListener('reduceMotionChanged', note);
}

type Manner = Omit<Animated.TimingAnimationConfig, 'toValue' | 'useNativeDriver'>;

/**
 * Animates a value of React Native's `Animated`, or sets it at once if the learner prefers reduced motion.
 * Use it for everything that is shown before the first button, because the library for all other animations
 * loads later.
 */
export function glide(
  value: Animated.Value,
  toValue: number,
  manner: Manner,
  onEnd?: (isFinished: boolean) => void,
) {
  const duration = isLittleWanted ? 0 : manner.duration;
  const useNativeDriver = Platform.OS !== 'web';
  Animated.timing(value, { ...manner, toValue, duration, useNativeDriver }).start(({ finished }) =>
    onEnd?.(finished),
  );
}
