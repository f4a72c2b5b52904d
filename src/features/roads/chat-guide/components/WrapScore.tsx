import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { colorOf } from '../logic/score-color';
import type { ScoreDetail } from '../messages';

/** The learner's speaking scores, each in a box. */
export const WrapScore = ({ data }: { data: ScoreDetail[] }) => (
  <View style={styles.row}>
    {data.map((score, index) => (
      <View key={index} style={styles.box}>
        <Text size={10} numberOfLines={1} style={styles.title}>
          {score.title}
        </Text>
        <Text size={16} weight="semibold" numberOfLines={1} style={{ color: colorOf(score) }}>
          {score.value}
          {!!score.unit && `${score.unit} `}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ratioW(4), marginTop: ratioW(4) },
  box: {
    flexShrink: 1,
    width: ratioW(76),
    height: ratioW(57),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white,
  },
  title: { textTransform: 'uppercase' },
});
