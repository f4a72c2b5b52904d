import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import { useRoadInFront } from '#/features/course/learn-feed/roads';
import type { StageVocabCount } from '#/features/course/learn-feed/store/road';
import { useDraggedRow } from '#/platform/input/mouse-drag';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ChartItem, HIGHEST } from './ChartItem';
import { PageCard } from './PageCard';

const wordsOf = (stages: StageVocabCount[]) =>
  stages.reduce((sum, { vocab_quantity }) => sum + vocab_quantity, 0);

/** A bar chart of the learner's vocabulary after each stage, including the stages still to come. */
export function Chart({ data = [] }: { data?: StageVocabCount[] }) {
  const { slice } = useRoadInFront();
  const place = useSelector((state) => state[slice].selectedStageIndex ?? 1);
  const row = useRef<ScrollView>(null);
  const dragProps = useDraggedRow(row);
  const total = wordsOf(data);

  return (
    <PageCard style={styles.card}>
      <Text size={16} weight="semibold">
        Kho từ của bạn đã đạt
      </Text>
      {!!data.length && (
        <Text size={32} weight="bold" style={styles.total}>
          {wordsOf(data.slice(0, place))} TỪ{' '}
        </Text>
      )}
      <ScrollView
        ref={row}
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.bars}
        {...dragProps}
      >
        {total > 0 &&
          data.map((item, index) => (
            <ChartItem
              key={index}
              item={item}
              maxHeight={(HIGHEST * wordsOf(data.slice(0, index + 1))) / total}
            />
          ))}
      </ScrollView>
    </PageCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  total: { marginTop: ratioW(4), color: CommonColors.orange4 },
  row: { width: '100%' },
  bars: { flexGrow: 1, alignItems: 'flex-end', justifyContent: 'center', gap: ratioW(2) },
});
