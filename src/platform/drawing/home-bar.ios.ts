import { initialWindowMetrics } from 'react-native-safe-area-context';

/** The phone keeps room at the bottom of the screen, in place of a home button. */
export const hasHomeBar = (initialWindowMetrics?.insets.bottom ?? 0) > 0;
