import { AccessibilityInfo } from 'react-native';

/** An iPhone's reader has no live regions, and doesn't find what lies above a window. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
