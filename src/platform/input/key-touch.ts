import type { ViewProps, ViewStyle } from 'react-native';

/**
 * Props for a key of an on-screen keyboard. React Native's own presses follow one finger at a time, so they
 * lose letters when the next finger comes down before the last one is up.
 */
export const keyTouch = (onDown: () => void, onUp: () => void): ViewProps => ({
  onTouchStart: onDown,
  onTouchEnd: onUp,
  onTouchCancel: onUp,
});

export const keyTouchStyle: ViewStyle = {};
