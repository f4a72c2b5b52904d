import type { ViewStyle } from 'react-native';

/** Cuts off whatever extends beyond a view, and keeps it from being scrolled into view. */
export const clipped: ViewStyle = { overflow: 'hidden' };
