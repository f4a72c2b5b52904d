import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { WordFinishItem } from '#/features/lessons/lesson-results/components/WordFinishItem';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  title: string;
  subTitle: string;
  audio: string;
}

/** A phrase that has been reviewed, and when it comes again. */
export const ItemReviewedPhrase = ({ title, subTitle, audio }: Props) => (
  <WordFinishItem
    data={{ word_data: { word: title, meaning_vi: subTitle, audio } }}
    right={
      <View style={styles.next}>
        <Text size={12} style={styles.after}>
          Ôn sau
        </Text>
        <Text size={14} weight="bold" style={styles.days}>
          7 ngày
        </Text>
      </View>
    }
  />
);

const styles = StyleSheet.create({
  next: { alignItems: 'flex-end' },
  after: { lineHeight: ratioW(18), color: CommonColors.text8 },
  days: { lineHeight: ratioW(20), color: CommonColors.jade_green2 },
});
