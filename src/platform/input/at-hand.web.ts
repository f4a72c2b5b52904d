import type { ViewProps } from 'react-native';

/**
 * Props that call `tell` when the learner touches the view or anything in it, or scrolls it with the mouse
 * wheel.
 */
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
