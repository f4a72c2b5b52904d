import type { ViewProps } from 'react-native';

/** Lets a screen reader press a view that otherwise takes gestures only. */
export const activation = (onActivate: () => void): ViewProps => ({
  accessible: true,
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: onActivate,
});
