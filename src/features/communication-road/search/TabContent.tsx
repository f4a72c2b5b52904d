import { FlatList, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Shimmer } from '#/components/loaders/Shimmer';
import { ScreenContent } from '#/components/ScreenContent';
import type { TopicRecord } from '#/features/study-requests/topics';
import { useKeyboard } from '#/hooks/keyboard';
import { ratioW } from '#/theme/scale';

import { CARD, SearchTopicItem } from './SearchTopicItem';

interface Props {
  data: TopicRecord[];
  isLoading: boolean;
  /** The last search: what the one before it has found stays in sight. */
  isFailed: boolean;
  onReload: () => void;
  searchText: string;
}

/** More than the tallest phone shows. */
const PLACEHOLDERS = Array.from({ length: 9 }, (_, index) => index);

/** On iOS the keyboard lies over the list; elsewhere the window ends above it. */
function useRoomBelow() {
  const keyboard = useKeyboard();
  const { bottom } = useSafeAreaInsets();
  return Platform.OS === 'ios' ? keyboard + ratioW(50) : bottom;
}

/** The situations that were found. */
export function TabContent({ data, isLoading, isFailed, onReload, searchText }: Props) {
  const paddingBottom = useRoomBelow();

  if (isLoading) {
    return (
      <View style={[styles.place, styles.list]} aria-busy>
        {PLACEHOLDERS.map((index) => (
          <View key={index} style={CARD}>
            <Shimmer />
          </View>
        ))}
      </View>
    );
  }
  if (!data.length) {
    return (
      <View style={[styles.place, { paddingBottom }]}>
        <ScreenContent
          isFailed={isFailed}
          isEmpty
          emptyText="Không có tình huống"
          onReload={isFailed ? onReload : undefined}
          hasWayOut={false}
        />
      </View>
    );
  }
  return (
    <FlatList
      data={data}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <SearchTopicItem item={item} searchText={searchText} />}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.list, { paddingBottom }]}
    />
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
  list: { alignItems: 'center', gap: 8 },
});
