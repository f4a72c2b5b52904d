import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { useStatistic } from '#/features/account/accounts/use-statistic';
import { snappingCard, useSnappingRow } from '#/platform/input/snapping-row';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { ChartTab } from './ChartTab';
import { WIDTH_TAB } from './detail-card';
import { PronunciationTab } from './PronunciationTab';
import { countsOf } from './slices';
import { StructureChartTab } from './StructureChartTab';

const GAP = ratioW(20);

/** How well the learner speaks and remembers, in cards side by side. */
export function Details({ isLoading }: { isLoading: boolean }) {
  const statistics = useStatistic('statistics');
  const row = useRef<ScrollView>(null);
  const { style, ...snapping } = useSnappingRow(row, WIDTH_TAB + GAP);

  return (
    <View style={styles.section}>
      <Text size={18} weight="bold" style={styles.heading}>
        Chi tiết
      </Text>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
        {...snapping}
        style={style}
      >
        <View style={snappingCard}>
          <PronunciationTab />
        </View>
        {countsOf(statistics, 'vocab').total > 0 && (
          <View style={snappingCard}>
            <ChartTab isLoading={isLoading} />
          </View>
        )}
        {countsOf(statistics, 'structure').total > 0 && (
          <View style={snappingCard}>
            <StructureChartTab isLoading={isLoading} />
          </View>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: ratioW(24) },
  heading: { marginHorizontal: ratioW(16) },
  // The padding lets each card stop in the middle of the screen, and leaves room for its shadow.
  cards: {
    gap: GAP,
    paddingHorizontal: (CommonSize.srcWidth - WIDTH_TAB) / 2,
    paddingVertical: ratioW(14),
  },
});
