import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { ratioW } from '#/theme/scale';

/** Enough cards to fill the tallest screen. */
const CARDS = [1, 2, 3, 4, 5, 6];

export const RoadPlaceholders = () => (
  <View accessibilityRole="progressbar" accessibilityLabel="Đang tải" style={styles.column}>
    {CARDS.map((card) => (
      <Shimmer key={card} sweepMs={900} style={styles.card} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', paddingTop: ratioW(16), gap: 15, overflow: 'hidden' },
  card: {
    flex: 0,
    // Otherwise browsers would shrink the cards until all of them fit on the screen.
    flexShrink: 0,
    width: ratioW(327),
    height: ratioW(160),
    borderRadius: ratioW(24),
  },
});
