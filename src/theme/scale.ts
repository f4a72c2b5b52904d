import { Dimensions, Platform, StatusBar, StyleSheet } from 'react-native';

import { hasHomeBar } from '#/platform/drawing/home-bar';

// Read only once, because the layout is made for the size that the window has when the app starts.
const { width: W, height: H } = Dimensions.get('window');

/** Scale a width or a height from the 375 x 812 design to the window. */
export const ratioW = (n: number) => (n * W) / 375;
export const ratioH = (n: number) => (n * H) / 812;

/** Whether the window is so short that it needs tighter spacing. */
export const ratioBelow189 = H / W < 1.9;

/**
 * The long sides of known iPhones with a notch, in points. Newer ones, and those with an enlarged display,
 * are recognised by their home bar.
 */
const NOTCHED_SIDES = [780, 812, 844, 852, 874, 896, 912, 926, 932, 956];

export function isIphoneX() {
  const { width, height } = Dimensions.get('window');
  return (
    Platform.OS === 'ios' &&
    !Platform.isPad &&
    !Platform.isTV &&
    (hasHomeBar || NOTCHED_SIDES.includes(height) || NOTCHED_SIDES.includes(width))
  );
}

/** Whether an Android phone has a notch. Its status bar is then higher than the usual 24 points. @public */
export const hasNotch = () => Platform.OS === 'android' && (StatusBar.currentHeight ?? 0) > 24;

/** Keeps a screen clear of Android's status bar. @public */
export const SafeAreaStyles = StyleSheet.create({
  AndroidSafeArea: { paddingTop: Platform.OS === 'android' ? StatusBar.currentHeight || 25 : 0 },
});
