import type { ViewStyle } from 'react-native';

/**
 * Unlike `hidden`, `clip` keeps the browser from scrolling the view, for example to show a focused control.
 * The learner couldn't scroll it back.
 */
export const clipped = { overflow: 'clip' } as unknown as ViewStyle;
