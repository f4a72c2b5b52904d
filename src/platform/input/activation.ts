import type { ViewProps } from 'react-native';

/** Lets a screen reader press a view that otherwise only takes gestures. */
export const activation = (onActivate: () => void): ViewProps => ({
  accessible: true,
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: onActivate,
});
