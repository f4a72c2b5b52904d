import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { partsOf } from '../introduction/structure-text';
import { CHIP_GAP, StructureChip } from '../introduction/StructureChip';
import type { LearnedStructure } from '../step';

interface Props {
  structure: LearnedStructure;
  /** The card's number, counted from 1. */
  position: number;
}

export function StructureCard({ structure, position }: Props) {
  const parts = partsOf(structure.word_highlight);

  return (
    <View style={styles.card}>
      <Text
        size={16}
        weight="semibold"
        style={styles.name}
      >{`${position}. ${structure.word_vi ?? ''}`}</Text>
      <View style={styles.chips}>
        {parts.map((part, index) => (
          <StructureChip key={index} text={part} isLast={index === parts.length - 1} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: ratioW(343),
    minHeight: ratioH(112),
    gap: ratioH(12),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: '0 2px 12px rgba(37, 50, 85, 0.12)',
  },
  name: { lineHeight: ratioW(24), color: CommonColors.gray1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: CHIP_GAP, rowGap: ratioH(12) },
});
