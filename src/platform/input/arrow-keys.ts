import type { ViewProps } from 'react-native';

/** Phones have no arrow keys: their screen readers offer actions instead. */
export const onArrowKeys = (
  _onMove: (by: -1 | 1) => void,
  _axis?: 'vertical' | 'horizontal',
): ViewProps => ({});
