import { AccessibilityInfo } from 'react-native';

/**
 * Has the screen reader say the text of a toast. On iOS, it doesn't notice a toast above a window otherwise.
 */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
