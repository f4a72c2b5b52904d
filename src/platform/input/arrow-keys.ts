import type { ViewProps } from 'react-native';

/** Does nothing: phones have no arrow keys, and their screen readers offer actions instead. */
export const onArrowKeys = (
  _onMove: (by: -1 | 1) => void,
  _axis?: 'vertical' | 'horizontal',
): ViewProps => ({});
