import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { DictionaryEntry } from '../records';

interface Props {
  word: DictionaryEntry;
  /** The height in units of the design, which `ratioW` scales to the screen. */
  height: number;
  onPress: (word: DictionaryEntry) => void;
}

export const WordRow = ({ word, height, onPress }: Props) => (
  <Pressable style={[styles.row, { height: ratioW(height) }]} onPress={() => onPress(word)}>
    <Icon name="search" size={ratioW(16)} color={CommonColors.shadowText3} />
    <Text size={16} weight="semibold" numberOfLines={1} style={styles.word}>
      {word.word}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingHorizontal: ratioW(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: CommonColors.B_W,
  },
  word: { flex: 1, color: CommonColors.text1 },
});
