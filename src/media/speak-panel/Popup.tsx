import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { lookOf, PRAISE, RETRY, type ResultType } from './result-kinds';

export interface PopupProps {
  type?: ResultType;
  /** Override the type's own text and icon. */
  text?: string;
  icon?: ImageSourcePropType;
  /** Overrides the type's own background: 1 is green, any other number except 0 is red. */
  bgType?: number;
}

/** A short comment on an answer, with a face beside it. */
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
