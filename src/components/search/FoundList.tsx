import type { ReactElement } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeyboard } from '#/hooks/keyboard';
import { ratioW } from '#/theme/scale';

import { Shimmer } from '../loaders/Shimmer';
import { PagedList } from '../paged-list/PagedList';
import type { Pages } from '../paged-list/use-pages';

interface Props<Item> {
  found: Pages<Item>;
  renderItem: (item: Item) => ReactElement;
  /** The size of an item, and of its placeholder while it is loading. */
  itemSize: Pick<ViewStyle, 'width' | 'height'>;
  emptyText: string;
}

/** More placeholders than the tallest phone can show. */
const PLACEHOLDERS = Array.from({ length: 9 }, (_, index) => index);

/**
 * The space below the last item. On phones the keyboard covers the list, but in a browser the page ends
 * above the keyboard.
 */
function useRoomBelow() {
  const keyboard = useKeyboard();
  const { bottom } = useSafeAreaInsets();
  return Platform.OS === 'web' ? bottom : keyboard + ratioW(50);
}

/** The results of a search. */
export function FoundList<Item extends { id: string | number }>({
  found,
  renderItem,
  itemSize,
  emptyText,
}: Props<Item>) {
  const paddingBottom = useRoomBelow();

  return (
    <PagedList
      pages={found}
      data={found.items}
      keyOf={({ id }) => id}
      renderItem={({ item }) => renderItem(item)}
      placeholder={
        <View style={styles.list}>
          {PLACEHOLDERS.map((index) => (
            <View key={index} style={itemSize}>
              <Shimmer />
            </View>
          ))}
        </View>
      }
      emptyText={emptyText}
      contentContainerStyle={[styles.list, { paddingBottom }]}
    />
  );
}

const styles = StyleSheet.create({ list: { alignItems: 'center', gap: 8 } });
