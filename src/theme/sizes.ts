import { Dimensions, Platform, StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isIphoneX, ratioH, ratioW } from './scale';

const window = Dimensions.get('window');
const screen = Dimensions.get('screen');
const isNotched = isIphoneX();
const paddingBottom = isNotched ? ratioW(20) : 0;

function topOfHeader() {
  if (Platform.OS === 'ios') return ratioH(isNotched ? 44 : 20);
  return ratioH(StatusBar.currentHeight ?? 0) + ratioH(10);
}

/** Sizes of the device, read only once when the app starts. */
export const CommonSize = {
  srcWidth: window.width,
  srcHeight: window.height,
  srcScreenWidth: screen.width,
  srcScreenHeight: screen.height,
  paddingBottom,
  paddingTopHeader: topOfHeader(),
  heightBottomWithoutIphoneX: isNotched ? 0 : ratioW(20),
  heightTopWithoutIphoneX: isNotched ? 0 : ratioH(34),
  bottomTabHeight: paddingBottom + ratioW(63),
  isPortrait: screen.height >= screen.width,
} as const;

/** Extends the area in which a small icon reacts to touches. */
export const hitSlop = { top: 10, bottom: 10, left: 10, right: 10 } as const;

/** Makes an absolutely positioned element fill its parent. */
export const absoluteStyle = { top: 0, right: 0, bottom: 0, left: 0 } as const;

/** The top safe-area inset: the height of the notch or the status bar. */
export const useNavPadding = () => useSafeAreaInsets().top;

/** Padding for the device's safe-area insets. The caller can replace either of them. */
export function useSafeAreaPadding({ top, bottom }: { top?: number; bottom?: number } = {}) {
  const insets = useSafeAreaInsets();
  return { paddingTop: top ?? insets.top, paddingBottom: bottom ?? insets.bottom };
}
