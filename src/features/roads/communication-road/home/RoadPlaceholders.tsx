import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { ratioW } from '#/theme/scale';

/** As many as fill the highest screen. */
const CARDS = [1, 2, 3, 4, 5, 6];

/** Stand in for the road until it is there. */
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
    // A browser would squeeze all of them into view.
    flexShrink: 0,
    width: ratioW(327),
    height: ratioW(160),
    borderRadius: ratioW(24),
  },
});
