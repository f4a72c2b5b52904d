import { AccessibilityInfo } from 'react-native';

/**
 * Makes the screen reader say the text of a toast. Otherwise, iOS doesn't read out a toast above a window.
 */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
