import { AccessibilityInfo, Animated, Platform } from 'react-native';

let isLittleWanted = false;
const note = (isWanted: boolean) => {
  isLittleWanted = isWanted;
};
AccessibilityInfo.isReduceMotionEnabled().then(note, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', note);

type Manner = Omit<Animated.TimingAnimationConfig, 'toValue' | 'useNativeDriver'>;

/**
 * Moves a value of the toolkit's own animations, at once where the learner wants little motion. For
 * what shows before the first button: the library that all others move with loads after it.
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
