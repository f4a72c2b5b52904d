import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface Props {
  title?: string;
  onPress: () => void;
  disabled?: boolean;
  isLoading?: boolean;
  /** The button's size, if it isn't the usual one. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The orange button of the year review. */
export const ButtonNewYear = ({ title = 'Tiếp tục', style, textStyle, ...button }: Props) => (
  <GlobalButton
    isLinear
    useShadow
    text={title}
    arrLinear={COLORS}
    angle={180}
    locations={[0, 1]}
    borderRadius={ratioW(46)}
    shadowStyle={styles.shadow}
    containerStyle={[styles.button, style]}
    wrapBtn={styles.fill}
    textStyle={[Fonts.BeVietnamProSemiBold, textStyle]}
    {...button}
  />
);

const COLORS = ['#FFB23E', '#FB6A0A'];

const styles = StyleSheet.create({
  button: {
    width: ratioW(126),
    height: ratioW(49),
    borderRadius: ratioW(46),
    // The button is only disabled while it appears, and shouldn't look pale then.
    opacity: 1,
  },
  shadow: { boxShadow: `0 ${ratioW(6)}px 0 #C8430B` },
  fill: { paddingHorizontal: 0, borderWidth: 1, borderColor: '#FFE27A' },
});
