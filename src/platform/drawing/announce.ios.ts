import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say a text. On iOS, it wouldn't notice a toast above a window. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
