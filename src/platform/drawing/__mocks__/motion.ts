import type { Animated } from 'react-native';

import type * as motion from '../motion';

const endings = new WeakMap<Animated.Value, (isFinished: boolean) => void>();

/** Takes its full duration, unlike React Native's own animations, which end at once in tests. */
export const glide: typeof motion.glide = (value, toValue, { duration }, onEnd) => {
  endings.get(value)?.(false);
  const timer = setTimeout(() => end(true), duration);
  function end(isFinished: boolean) {
    clearTimeout(timer);
    endings.delete(value);
    if (isFinished) value.setValue(toValue);
    onEnd?.(isFinished);
  }
  endings.set(value, end);
};
