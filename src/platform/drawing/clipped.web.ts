import type { ViewStyle } from 'react-native';

/** Browsers scroll what is only hidden, to show something in it, and no learner gets it back. */
export const clipped = { overflow: 'clip' } as unknown as ViewStyle;
