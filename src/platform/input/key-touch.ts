import type { ViewProps, ViewStyle } from 'react-native';

/**
 * Tells a key of touches down and up. The toolkit's presses know one finger at a time, so they lose
 * letters when the next finger comes down before the last one is up.
 */
export const keyTouch = (onDown: () => void, onUp: () => void): ViewProps => ({
  onTouchStart: onDown,
  onTouchEnd: onUp,
  onTouchCancel: onUp,
});

export const keyTouchStyle: ViewStyle = {};
