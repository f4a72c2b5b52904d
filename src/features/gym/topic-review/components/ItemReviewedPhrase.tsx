import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import {
  KnownMark,
  WordFinishItem,
} from '#/features/lessons/lesson-results/components/WordFinishItem';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  title?: string;
  subTitle?: string;
  audio?: string;
  /** Whether the learner knows the phrase, so that it needs no further review. */
  isRemembered?: boolean;
  /** Days until the next review. */
  days?: number;
}

/** A phrase that has been reviewed, with the time until its next review. */
export const ItemReviewedPhrase = ({ title, subTitle, audio, isRemembered, days }: Props) => (
  <WordFinishItem
    data={{ word_data: { word: title, meaning_vi: subTitle, audio } }}
    right={isRemembered ? <KnownMark /> : days !== undefined && <NextReview days={days} />}
  />
);

const NextReview = ({ days }: { days: number }) => (
  <View style={styles.next}>
    <Text size={12} style={styles.after}>
      Ôn sau
    </Text>
    <Text size={14} weight="bold" style={styles.days}>
      {days} ngày
    </Text>
  </View>
);

const styles = StyleSheet.create({
  next: { alignItems: 'flex-end' },
  after: { lineHeight: ratioW(18), color: CommonColors.text8 },
  days: { lineHeight: ratioW(20), color: CommonColors.jade_green2 },
});
