import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  title: string;
  colorTextToast?: string;
}

/** A bubble that points to the button below it, and says what the button is for or what it is doing. */
export const HintBubble = ({ title, colorTextToast = CommonColors.orange5 }: Props) => (
  <View style={styles.place}>
    <View style={styles.box}>
      <Text
        accessibilityLiveRegion="polite"
        size={12}
        weight="regular"
        style={[styles.title, { color: colorTextToast }]}
      >
        {title}
      </Text>
    </View>
    <View style={styles.pointer} />
  </View>
);

const POINTER = ratioW(7);

const styles = StyleSheet.create({
  place: { alignItems: 'center' },
  box: {
    maxWidth: ratioW(200),
    padding: ratioW(15),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white_02,
  },
  // Keeps the text readable on a light picture.
  title: {
    textAlign: 'center',
    textShadowColor: 'rgba(0, 0, 0, 0.7)',
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 4,
  },
  pointer: {
    borderTopWidth: POINTER,
    borderLeftWidth: POINTER,
    borderRightWidth: POINTER,
    borderTopColor: CommonColors.white_02,
    borderLeftColor: CommonColors.transparent,
    borderRightColor: CommonColors.transparent,
  },
});
