/*
 * Draws a press target as centred green text, for the lesser actions of a sheet, such as loading
 * the options again. The padding makes the area that reacts to a press larger than the text.
 */
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export const SheetLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable style={styles.link} onPress={onPress}>
    <Text size={16} weight="semibold" style={styles.text}>
      {text}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'center', paddingVertical: ratioW(8), paddingHorizontal: ratioW(16) },
  text: { lineHeight: ratioW(24), color: CommonColors.jade_green2 },
});
