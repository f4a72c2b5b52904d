import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { GlobalError } from '#/components/failures/GlobalError';
import { Shimmer } from '#/components/loaders/Shimmer';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { summaryRequestOf, type LevelSummaryWord } from '../logic/summary';
import { requestResultWord } from '../requests';
import type { FinishLearningParams } from '../route-params';
import { WordFinishItem } from './WordFinishItem';

const SKELETON_ROWS = 6;
/** The height of the screen's footer, which covers the end of the list. It includes a phone's home bar. */
const UNDER_FOOTER = ratioW(120);

/** Asks the server what the lesson has taught, and lists it. */
export function LearnedWords({ lesson }: { lesson: FinishLearningParams }) {
  const [requestSummary] = useRequest(requestResultWord);
  const [words, setWords] = useState<LevelSummaryWord[] | 'loading' | 'failed'>('loading');

  const load = () =>
    requestSummary({
      data: summaryRequestOf(lesson),
      onSuccess: (list) => setWords(Array.isArray(list) ? list : []),
      onFail: () => setWords('failed'),
    });
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  function reload() {
    setWords('loading');
    load();
  }

  if (words === 'loading') return <Skeleton />;
  if (words === 'failed') {
    return (
      <View style={styles.failure}>
        <GlobalError handleReload={reload} />
      </View>
    );
  }
  return (
    <FlatList
      data={words}
      renderItem={({ item }) => <WordFinishItem data={item} />}
      ItemSeparatorComponent={Rule}
      contentContainerStyle={styles.list}
      showsVerticalScrollIndicator={false}
    />
  );
}

const Rule = () => <View style={styles.rule} />;

const Skeleton = () => (
  <View role="progressbar" aria-label="Đang tải" style={styles.skeleton}>
    {Array.from({ length: SKELETON_ROWS }, (_, row) => (
      <View key={row} style={styles.bone}>
        <Shimmer style={styles.shimmer} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: ratioW(24), paddingBottom: UNDER_FOOTER },
  rule: { height: 1, backgroundColor: CommonColors.gray15 },
  failure: { flex: 1, paddingBottom: UNDER_FOOTER },
  skeleton: { flex: 1, paddingHorizontal: ratioW(24), overflow: 'hidden' },
  bone: { height: ratioW(69), paddingVertical: ratioW(8) },
  shimmer: { backgroundColor: CommonColors.white5 },
});
