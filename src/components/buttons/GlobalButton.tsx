import type { ReactNode } from 'react';
import {
  Platform,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Gradient } from '../graphics/Gradient';
import { Spinner } from '../loaders/Spinner';
import { Pressable, type PressableProps } from '../Pressable';
import { Text } from '../Text';

export interface GlobalButtonProps extends Omit<PressableProps, 'style'> {
  text?: string;
  isLoading?: boolean;
  colorLoading?: string;
  isLinear?: boolean;
  arrLinear?: readonly string[];
  angle?: number;
  locations?: readonly number[];
  borderRadius?: number;
  bgDisable?: string;
  disabledColor?: string;
  useShadow?: boolean;
  shadowStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  wrapBtn?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  adjustsFontSizeToFit?: boolean;
  iconLeft?: ReactNode;
  iconRight?: ReactNode;
}

/** The app's standard button. */
export function GlobalButton({
  text = '',
  onPress,
  disabled = false,
  isLoading = false,
  colorLoading = CommonColors.yellow,
  isLinear = false,
  arrLinear = [CommonColors.jade_green, CommonColors.jade_green1],
  angle = 286,
  locations = [0.25, 0.95],
  borderRadius = ratioW(12),
  bgDisable,
  disabledColor = CommonColors.white,
  useShadow = false,
  shadowStyle = styles.shadow,
  containerStyle,
  wrapBtn,
  buttonTextStyle,
  textStyle,
  numberOfLines,
  adjustsFontSizeToFit = false,
  iconLeft,
  iconRight,
  activeOpacity = 0.7,
  ...rest
}: GlobalButtonProps) {
  const content = (
    <>
      {isLoading && <Spinner size={20} color={colorLoading} style={styles.spinner} />}
      <View style={[styles.row, buttonTextStyle]}>
        {iconLeft}
        <Text
          size={16}
          weight="bold"
          style={[styles.label, textStyle, disabled && { color: disabledColor }]}
          numberOfLines={numberOfLines}
          adjustsFontSizeToFit={adjustsFontSizeToFit}
        >
          {text}
        </Text>
        {iconRight}
      </View>
    </>
  );

  let fill: ReactNode;
  if (disabled && bgDisable) {
    const plain = { backgroundColor: bgDisable, borderRadius };
    fill = <View style={[styles.fill, plain, wrapBtn]}>{content}</View>;
  } else if (isLinear) {
    fill = (
      <Gradient
        colors={arrLinear}
        locations={locations}
        angle={angle}
        style={[styles.fill, { borderRadius }, wrapBtn]}
      >
        {content}
      </Gradient>
    );
  } else {
    fill = <View style={[styles.fill, wrapBtn]}>{content}</View>;
  }

  return (
    <Pressable
      label={text}
      busy={isLoading}
      activeOpacity={activeOpacity}
      onPress={onPress}
      disabled={disabled || isLoading}
      style={[styles.area, disabled && styles.disabled, containerStyle, useShadow && shadowStyle]}
      {...rest}
    >
      {fill}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: {
    width: ratioW(295),
    height: ratioW(48),
    borderRadius: ratioW(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.5 },
  fill: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(24),
    overflow: 'hidden',
  },
  spinner: { marginRight: ratioW(8) },
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  label: {
    lineHeight: Platform.OS === 'ios' ? undefined : ratioW(26),
    color: CommonColors.white,
    textAlign: 'center',
    flexShrink: 1,
  },
  shadow: { boxShadow: `0 3px 3.84px rgba(36, 208, 163, 0.25)` },
});
