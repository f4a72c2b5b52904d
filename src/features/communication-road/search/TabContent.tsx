/*
 * Lists the situations found, page by page, with shimmering cards as the placeholder and a text
 * for an empty result. The pages come from the parent, and each item also receives the search
 * text.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Shimmer } from '#/components/loaders/Shimmer';
import { PagedList } from '#/components/paged-list/PagedList';
import type { Pages } from '#/components/paged-list/use-pages';
import type { TopicRecord } from '#/features/study-requests/topics';
import { useKeyboard } from '#/hooks/keyboard';
import { ratioW } from '#/theme/scale';

import { CARD, SearchTopicItem } from './SearchTopicItem';

interface Props {
  found: Pages<TopicRecord>;
  searchText: string;
}

/** More than the tallest phone shows. */
const PLACEHOLDERS = Array.from({ length: 9 }, (_, index) => index);

/** On iOS the keyboard lies over the list; elsewhere the window ends above it. */
function useRoomBelow() {
  // Both hooks run on every platform, since hooks can't be called conditionally; only the result
  // differs.
  const keyboard = useKeyboard();
  const { bottom } = useSafeAreaInsets();
  // With a keyboard of 300 on iOS, the padding is 300 plus ratioW(50), so the last card can be
  // scrolled clear of it.
  return Platform.OS === 'ios' ? keyboard + ratioW(50) : bottom;
}

/**
 * Uses the list's own style and card size, so the cards don't shift when the results replace them.
 */
const Placeholders = () => (
  <View style={styles.list}>
    {PLACEHOLDERS.map((index) => (
      <View key={index} style={CARD}>
        <Shimmer />
      </View>
    ))}
  </View>
);

/** The situations that were found. */
export function TabContent({ found, searchText }: Props) {
  const paddingBottom = useRoomBelow();

  return (
    <PagedList
      pages={found}
      data={found.items}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <SearchTopicItem item={item} searchText={searchText} />}
      placeholder={<Placeholders />}
      emptyText="Không có tình huống"
      contentContainerStyle={[styles.list, { paddingBottom }]}
    />
  );
}

const styles = StyleSheet.create({ list: { alignItems: 'center', gap: 8 } });
