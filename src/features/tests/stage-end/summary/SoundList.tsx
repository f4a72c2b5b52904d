import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import type { SoundScore } from '#/features/course/learn-feed/store/road';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** Scores below `BAD` are shown in red, scores up to `FAIR` in yellow. Both are in percent. */
const BAD = 50;
const FAIR = 74;

function colorOf(score: number) {
  if (score < BAD) return CommonColors.red3;
  return score <= FAIR ? CommonColors.yellow2 : CommonColors.green;
}

/**
 * The index of the row without a line below it. It is about the last row that is visible before the learner
 * scrolls.
 */
const WITHOUT_LINE = 5;

interface Props {
  caption: string;
  sounds?: SoundScore[];
}

/** Sounds with their scores, in a box that scrolls. */
export const SoundList = ({ caption, sounds = [] }: Props) => (
  <View style={styles.box}>
    <Text size={12} style={styles.caption}>
      {caption}
    </Text>
    <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false}>
      {sounds.map(({ phone_ipa, score, better_percent = 0 }, index) => (
        <View key={index} style={[styles.row, index !== WITHOUT_LINE && styles.line]}>
          <Text size={16} weight="semibold" style={styles.sound}>
            /{phone_ipa}/
          </Text>
          <Text size={14} weight="bold" style={{ color: colorOf(score) }}>
            {score}%
          </Text>
          <View style={styles.better}>
            <Icon name="chart" size={ratioW(12)} color={CommonColors.gray12} />
            <Text size={12} style={styles.percent}>
              {better_percent}%
            </Text>
          </View>
        </View>
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flex: 1,
    width: '100%',
    marginTop: ratioW(12),
    paddingTop: ratioW(12),
    paddingHorizontal: ratioW(12),
    borderWidth: 1,
    borderRadius: ratioW(12),
    borderColor: CommonColors.gray18,
  },
  caption: { marginBottom: ratioW(4), color: CommonColors.gray12 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: ratioW(6) },
  line: { borderBottomWidth: 1, borderBottomColor: CommonColors.white1 },
  sound: { flex: 1 },
  better: { width: ratioW(52), flexDirection: 'row', justifyContent: 'flex-end', gap: ratioW(4) },
  percent: { color: CommonColors.gray12 },
});
