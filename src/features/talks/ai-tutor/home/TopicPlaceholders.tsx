import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { ratioW } from '#/theme/scale';

import { CARD } from './QuiboTopicCard';

const CARDS = Array.from({ length: 6 }, (_, index) => index);

/** Shimmering cards, shown until the first page of topics has loaded. */
export const TopicPlaceholders = () => (
  <View style={styles.grid}>
    {CARDS.map((index) => (
      <View key={index} style={CARD}>
        <Shimmer style={styles.card} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: ratioW(16),
    width: ratioW(351),
    alignSelf: 'center',
  },
  card: { borderRadius: CARD.borderRadius },
});
