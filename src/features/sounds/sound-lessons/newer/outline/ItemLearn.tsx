import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { IpaSession } from '#/features/sounds/pronunciation/newer-course';
import { DoneMark } from '#/features/study/study-outline/DoneMark';
import { LessonPicture } from '#/features/study/study-outline/LessonPicture';
import { useDraggedRow } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export const ItemLearn = ({ session }: { session: IpaSession }) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <LessonPicture uri={session.thumbnail} size={64} />
      <View style={styles.texts}>
        <Text size={12} weight="semibold" style={styles.caption}>
          {session.title}
        </Text>
        <Text size={16}>{session.subtitle}</Text>
      </View>
      {session.is_done && <DoneMark size={ratioW(24)} />}
    </View>
    {!!session.phrases?.length && <Phrases phrases={session.phrases} />}
  </View>
);

function Phrases({ phrases }: { phrases: NonNullable<IpaSession['phrases']> }) {
  const row = useRef<FlatList>(null);
  const dragProps = useDraggedRow(row);

  return (
    <FlatList
      {...dragProps}
      ref={row}
      horizontal
      data={phrases}
      keyExtractor={(_, index) => String(index)}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.phrases}
      renderItem={({ item }) => (
        <View style={styles.phrase}>
          <Text size={14} weight="semibold" style={styles.english}>
            {item.phrase_en}
          </Text>
          <Text size={12} style={styles.meaning}>
            {item.phrase_vi}
          </Text>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    paddingVertical: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 8px ${CommonColors.shadow4}`,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingHorizontal: ratioW(12),
  },
  texts: { flex: 1, gap: ratioW(2) },
  caption: { color: CommonColors.gray4 },
  phrases: { gap: ratioW(8), paddingTop: ratioW(12), paddingHorizontal: ratioW(12) },
  phrase: {
    justifyContent: 'center',
    gap: ratioW(4),
    width: ratioW(135),
    minHeight: ratioW(99),
    padding: ratioW(8),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white1,
  },
  english: { textAlign: 'center' },
  meaning: { textAlign: 'center', color: CommonColors.gray4 },
});
