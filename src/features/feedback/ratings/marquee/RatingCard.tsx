import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { RatingStar } from './RatingStar';
import type { UserRating } from './records';

/** One learner's rating of the app. */
export const RatingCard = ({ title, rating, subtitle }: UserRating) => (
  <View style={styles.card}>
    <Text numberOfLines={1} size={14} weight="semibold" style={styles.title}>
      {title}
    </Text>
    <RatingStar numOfStar={rating} />
    <Text numberOfLines={2} size={13} style={styles.subtitle}>
      {subtitle}
    </Text>
  </View>
);

export const CARD_WIDTH = ratioW(187);

const LINE = ratioW(20);

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    gap: ratioW(6),
    padding: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  title: { lineHeight: LINE, color: CommonColors.text1 },
  // Short texts take up two lines as well, so that all cards have the same height.
  subtitle: { height: 2 * LINE, lineHeight: LINE, color: CommonColors.text8 },
});
