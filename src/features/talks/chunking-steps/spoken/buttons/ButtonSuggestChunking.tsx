/*
 * Draws the "Gợi ý" pill in one of two colour sets and leaves the press to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  onPress: () => void;
  /** Uses the colours for a light background. */
  isSuggested?: boolean;
}

export function ButtonSuggestChunking({ onPress, isSuggested = false }: Props) {
  // The icon and the text share this colour. It has to change together with the pill's background,
  // which `styles.light` sets, or they may be hard to read.
  const color = isSuggested ? CommonColors.orange7 : CommonColors.white;
  return (
    <Pressable activeOpacity={0.8} style={styles.touchArea} onPress={onPress}>
      <View style={[styles.pill, isSuggested && styles.light]}>
        <Icon name="idea" size={ratioW(20)} color={color} />
        <Text size={12} weight="bold" style={{ color }}>
          Gợi ý
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * The radius of 20 is half the height of 40, which makes the ends round. `light` follows `pill` in
 * the style array, so it replaces the background and keeps the rest.
 */
const styles = StyleSheet.create({
  // Enlarges the touch area without taking up space. `hitSlop` doesn't work in browsers.
  touchArea: { padding: 10, margin: -10 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    height: ratioW(40),
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(15),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white_02,
  },
  light: { backgroundColor: CommonColors.orange5 },
});
