import type { ViewStyle } from 'react-native';

/** Cuts off what reaches beyond a view, for good: nothing scrolls there to show it. */
export const clipped: ViewStyle = { overflow: 'hidden' };
