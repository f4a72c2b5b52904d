import type { ViewStyle } from 'react-native';

/** Cuts off a view's overflowing content. Browsers can't scroll to that content either. */
export const clipped: ViewStyle = { overflow: 'hidden' };
