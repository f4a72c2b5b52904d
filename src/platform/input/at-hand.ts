import type { ViewProps } from 'react-native';

/** Props for a view that wants to know when the learner touches it or anything in it. Nothing else changes. */
export const atHand = (tell: () => void): ViewProps => ({
  onStartShouldSetResponderCapture() {
    tell();
    return false;
  },
});
