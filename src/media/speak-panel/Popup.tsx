import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { lookOf, PRAISE, RETRY, type ResultType } from './result-kinds';

export interface PopupProps {
  type?: ResultType;
  /** These replace what the type brings. */
  text?: string;
  icon?: ImageSourcePropType;
  /** 1 is green, any other number but 0 is red. */
  bgType?: number;
}

/** A word of praise, or of comfort, with a face to it. */
export function Popup({ type, text, icon, bgType }: PopupProps) {
  const look = lookOf(type);
  const backgroundColor = bgType ? (bgType === 1 ? PRAISE : RETRY) : look.color;

  return (
    <View style={[styles.pill, { backgroundColor }]}>
      <Image source={icon ?? look.icon} style={styles.face} resizeMode="contain" />
      <Text accessibilityLiveRegion="polite" size={12} weight="regular" style={styles.text}>
        {text || look.text}
      </Text>
    </View>
  );
}

const HEIGHT = ratioW(37);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: HEIGHT,
    paddingRight: ratioW(8),
    borderRadius: HEIGHT,
  },
  face: { width: HEIGHT, height: HEIGHT },
  text: { color: CommonColors.white },
});
