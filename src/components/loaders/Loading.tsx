import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { LOADING_MODE, type LoadingMode } from '#/constants/interface';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { TouchShield } from '../TapShield';
import { BallRing } from './BallRing';

export interface LoadingProps {
  mode?: LoadingMode;
  /** The width and height of the spinner, in points. */
  size?: number;
  style?: StyleProp<ViewStyle>;
  color?: string;
}

/** A layer with a spinner. To cover the whole app, call `showLoading` instead. */
export function Loading({
  mode = LOADING_MODE.OVERLAY,
  size,
  style,
  color = CommonColors.white,
}: LoadingProps) {
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel="Đang tải"
      style={[styles.tint, layers[mode], style]}
    >
      <TouchShield />
      <BallRing size={size ?? ratioW(mode === LOADING_MODE.SMALL ? 18 : 55)} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({ tint: { backgroundColor: CommonColors.peri10 } });

const full: ViewStyle = { flex: 1, alignItems: 'center', justifyContent: 'center' };
const layers: Record<LoadingMode, ViewStyle> = {
  full,
  small: full,
  overlay: {
    position: 'absolute',
    ...absoluteStyle,
    alignItems: 'center',
    justifyContent: 'center',
  },
};
