import { StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { IdeaItem } from './items';

export const ItemCard = ({ item }: { item: IdeaItem }) => (
  <View style={styles.card}>
    <GradientText size={18} weight="bold" colors={CommonColors.greenGradient} style={styles.text}>
      {item.title}
    </GradientText>
    <View style={styles.questionBox}>
      <Text size={15} weight="semibold" style={[styles.text, styles.question]}>
        {item.question}
      </Text>
    </View>
    <View style={styles.answer}>
      <Text size={18} weight="bold" style={styles.text}>
        {item.answer}
      </Text>
      <Text size={14} style={[styles.text, styles.translate]}>
        {item.translate}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: ratioW(12),
    padding: ratioW(16),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white1,
  },
  text: { textAlign: 'center' },
  questionBox: {
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.blue1,
  },
  question: { color: CommonColors.white },
  answer: { gap: ratioW(4) },
  translate: { color: CommonColors.text8 },
});
