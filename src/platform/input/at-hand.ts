import type { ViewProps } from 'react-native';

/** Props that call `tell` when the learner touches the view or anything in it. The touch works as usual. */
export const atHand = (tell: () => void): ViewProps => ({
  onStartShouldSetResponderCapture() {
    tell();
    return false;
  },
});
