import { Dimensions, Platform, StatusBar, StyleSheet } from 'react-native';

import { hasHomeBar } from '#/platform/drawing/home-bar';

// Taken once: the layout is made for the size that the app started with.
const { width: W, height: H } = Dimensions.get('window');

/** Sizes are written in design units of a 375 x 812 layout. */
export const ratioW = (n: number) => (n * W) / 375;
export const ratioH = (n: number) => (n * H) / 812;

/** A short screen, which wants tighter spacing. */
export const ratioBelow189 = H / W < 1.9;

/** Known ones. Others are newer, or have an enlarged display. */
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

/** Android's status bar is 24 points high unless it makes room for a camera. */
export const hasNotch = () => Platform.OS === 'android' && (StatusBar.currentHeight ?? 0) > 24;

export const SafeAreaStyles = StyleSheet.create({
  AndroidSafeArea: { paddingTop: Platform.OS === 'android' ? StatusBar.currentHeight || 25 : 0 },
});
