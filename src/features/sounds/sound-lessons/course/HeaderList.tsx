import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import type { IpaExtendBanner } from '#/features/sounds/pronunciation/course';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  banner: IpaExtendBanner;
  onPress: () => void;
}

/** The banner above the list of sounds. It opens a lesson of the newer pronunciation course. */
export function HeaderList({ banner, onPress }: Props) {
  const { description, title, button_text, background_avatar } = banner;

  return (
    <Gradient colors={[CommonColors.jade_green, CommonColors.jade_green1]} style={styles.card}>
      <Image source={background_avatar} style={styles.picture} contentFit="contain" aria-hidden />
      <View style={styles.texts}>
        <Text size={12} weight="medium" style={styles.description}>
          {description}
        </Text>
        <Text size={20} weight="bold" style={styles.title}>
          {title}
        </Text>
        <GlobalButton
          text={button_text || 'Bắt đầu'}
          containerStyle={styles.button}
          wrapBtn={styles.fill}
          textStyle={styles.buttonText}
          onPress={onPress}
        />
      </View>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: ratioW(16), overflow: 'hidden' },
  picture: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: ratioW(130),
    height: ratioW(130),
  },
  texts: { alignItems: 'flex-start', padding: ratioW(16), gap: ratioW(8) },
  description: { letterSpacing: 1, color: CommonColors.white },
  title: { maxWidth: ratioW(210), lineHeight: ratioW(28), color: CommonColors.white },
  button: {
    width: 'auto',
    height: ratioW(40),
    marginTop: ratioW(8),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
  // Makes the button as wide as its text. Otherwise phones would give it the full width.
  fill: { flex: -1 },
  buttonText: { color: CommonColors.jade_green5 },
});
