import type { ViewProps } from 'react-native';

/** The mouse also has a wheel. */
export const atHand = (tell: () => void): ViewProps => {
  const hand = {
    onStartShouldSetResponderCapture() {
      tell();
      return false;
    },
    onWheel: tell,
  };
  return hand;
};
