import type { ViewStyle } from 'react-native';

/** The style of a tab that another tab covers. Phones take such a tab off the screen by themselves. */
export const undrawn: ViewStyle = {};
