import type { StackCardInterpolationProps } from '@react-navigation/stack';
import { Platform } from 'react-native';

/**
 * How screens open and close. On Android, all versions do it in the way of Android 14. Before that, a screen
 * would grow or rise while it opens. A `KeyboardRoom` in it is measured then, and would later leave a strip
 * above the keyboard.
 */
export const OPENING = Platform.OS === 'android' ? 'fade_from_right' : 'default';

/** Fades a screen in and out without moving it. */
export const forFade = ({ current }: StackCardInterpolationProps) => ({
  cardStyle: { opacity: current.progress },
});
