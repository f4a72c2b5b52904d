import type { ViewStyle } from 'react-native';

/**
 * Keeps the browser from drawing what is in a view, and from playing its animations. Unlike with
 * `display: 'none'`, everything keeps its size and its scroll offset.
 */
export const undrawn = { contentVisibility: 'hidden' } as ViewStyle;
