import { initialWindowMetrics } from 'react-native-safe-area-context';

/** Whether the iPhone has a bar at the bottom of the screen instead of a home button. */
export const hasHomeBar = (initialWindowMetrics?.insets.bottom ?? 0) > 0;
