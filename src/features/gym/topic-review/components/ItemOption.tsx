import { StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { PracticeType } from '../requests';

interface Props {
  data: PracticeType;
  index: number;
  isSelected: boolean;
  handleSelect: (index: number) => void;
}

/** A radio button for one way to review the topic. */
export const ItemOption = ({ data, index, isSelected, handleSelect }: Props) => (
  <Pressable
    role="radio"
    label={data.title || 'Cách ôn tập'}
    checked={isSelected}
    disabled={isSelected}
    activeOpacity={0.5}
    style={[styles.card, isSelected && styles.selected]}
    onPress={() => handleSelect(index)}
  >
    {!!data.icon && <Image source={data.icon} style={styles.icon} contentFit="contain" />}
    <View style={styles.texts}>
      {isSelected ? (
        <GradientText colors={CommonColors.greenGradient} size={16} weight="bold">
          {data.title}
        </GradientText>
      ) : (
        <Text size={16} weight="bold">
          {data.title}
        </Text>
      )}
      <Text size={13} style={styles.description}>
        {data.description}
      </Text>
    </View>
  </Pressable>
);

/** The height of a card whose description has one line. */
export const CARD_HEIGHT = ratioW(88);

const styles = StyleSheet.create({
  card: {
    minHeight: CARD_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    padding: ratioW(16),
    borderWidth: 1.5,
    borderRadius: ratioW(16),
    borderColor: CommonColors.gray16,
    backgroundColor: CommonColors.gray16,
  },
  selected: { borderColor: CommonColors.jade_green1, backgroundColor: CommonColors.jade_green9 },
  icon: { width: ratioW(48), height: ratioW(48) },
  texts: { flex: 1, gap: ratioW(2) },
  description: { lineHeight: ratioW(19), color: CommonColors.text11 },
});
