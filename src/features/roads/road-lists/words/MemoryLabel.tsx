import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { VocabOutlineWord } from './requests';

/** The labels by a word's status. The better a word is remembered, the deeper the label's colour. */
const LABELS: Record<string, { text: string; backgroundColor: string; color: string }> = {
  NEW_LEARN: { text: 'Mới học', backgroundColor: '#FFE5CC', color: CommonColors.orange4 },
  NEW_PRACTICE: { text: 'Mới ôn', backgroundColor: '#FFBD80', color: CommonColors.white },
  NEARLY_MEMORIZED: {
    text: 'Gần nhớ',
    backgroundColor: CommonColors.orange7,
    color: CommonColors.white,
  },
  MEMORIZED: { text: 'Đã nhớ', backgroundColor: CommonColors.orange4, color: CommonColors.white },
};

/** A label for how well a word is remembered. Shows nothing for a word that hasn't been learned. */
export function MemoryLabel({ status = '' }: Pick<VocabOutlineWord, 'status'>) {
  const label = Object.hasOwn(LABELS, status) && LABELS[status];
  if (!label) return null;
  const { text, backgroundColor, color } = label;
  return (
    <View style={[styles.label, { backgroundColor }]}>
      <Text size={12} weight="bold" style={{ color }}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  label: {
    width: ratioW(80),
    alignItems: 'center',
    paddingVertical: ratioW(6),
    borderRadius: ratioW(20),
  },
});
