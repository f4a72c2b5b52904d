import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';

import { AppConfig, scaledSize } from '#/theme/app-config';

import { GlobalButton, type GlobalButtonProps } from './GlobalButton';

interface Props extends Omit<GlobalButtonProps, 'iconLeft'> {
  iconLeft?: ImageSourcePropType;
}

/** `GlobalButton` in the colours and sizes of the older screens. */
export function GlobalButtonV2({
  colorLoading = AppConfig.color.yellow1,
  arrLinear = [AppConfig.color.blue1, AppConfig.color.blue],
  angle = 180,
  borderRadius = scaledSize(24),
  disabledColor = AppConfig.color.white,
  shadowStyle = styles.shadow,
  containerStyle,
  wrapBtn,
  textStyle,
  iconLeft,
  ...props
}: Props) {
  return (
    <GlobalButton
      {...props}
      colorLoading={colorLoading}
      arrLinear={arrLinear}
      angle={angle}
      borderRadius={borderRadius}
      disabledColor={disabledColor}
      shadowStyle={shadowStyle}
      containerStyle={[styles.area, containerStyle]}
      wrapBtn={[styles.fill, wrapBtn]}
      textStyle={[styles.label, textStyle]}
      iconLeft={iconLeft && <Image source={iconLeft} resizeMode="contain" style={styles.icon} />}
    />
  );
}

const styles = StyleSheet.create({
  area: { width: scaledSize(320), height: scaledSize(48), borderRadius: scaledSize(12) },
  fill: { paddingHorizontal: scaledSize(24) },
  label: {
    fontFamily: AppConfig.font.nunito700,
    fontSize: scaledSize(20),
    lineHeight: scaledSize(40),
    color: AppConfig.color.white,
  },
  icon: { width: scaledSize(25), height: scaledSize(25), marginRight: scaledSize(8) },
  // A faint `yellow1`.
  shadow: { boxShadow: '0 3px 3.84px rgba(255, 234, 48, 0.25)' },
});
