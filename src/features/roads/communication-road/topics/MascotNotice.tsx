import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

interface Props {
  pictureSize: number;
  title: string;
  text: ReactNode;
  button: string;
  onPress: () => void;
}

/** The card of a popup that says why something doesn't open. */
export const MascotNotice = ({ pictureSize, title, text, button, onPress }: Props) => (
  <View style={styles.card}>
    <Image source={Pictures.icon_9_full} style={{ width: pictureSize, height: pictureSize }} />
    <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
      {title}
    </Text>
    <Text size={16} style={styles.text}>
      {text}
    </Text>
    <GlobalButton
      isLinear
      text={button}
      numberOfLines={1}
      textStyle={styles.buttonText}
      wrapBtn={styles.buttonFill}
      containerStyle={styles.button}
      onPress={onPress}
    />
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    width: ratioW(327),
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: {
    marginTop: ratioW(16),
    lineHeight: ratioW(32),
    textAlign: 'center',
    color: CommonColors.text1,
  },
  text: {
    marginHorizontal: -ratioW(12),
    marginTop: ratioW(8),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text2,
  },
  button: { width: ratioW(242), marginTop: ratioW(24) },
  buttonFill: { paddingHorizontal: ratioW(12) },
  buttonText: { fontSize: ratioW(14) },
});
