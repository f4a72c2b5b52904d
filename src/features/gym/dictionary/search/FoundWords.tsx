import { StyleSheet, View } from 'react-native';

import { PagedList } from '#/components/paged-list/PagedList';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import type { DictionaryEntry } from '../records';
import type { DictionarySearch } from './use-dictionary-search';
import { WordRow } from './WordRow';

interface Props {
  search: DictionarySearch;
  onPick: (word: DictionaryEntry) => void;
  /** The height in units of the design, which `ratioW` scales to the screen. */
  rowHeight: number;
  roomBelow?: number;
  /** Makes the picture and text of an empty list smaller, so that they fit into a panel. */
  isSmall?: boolean;
}

/** The words that match the typed text. */
export function FoundWords({ search, onPick, rowHeight, roomBelow = 0, isSmall = false }: Props) {
  const noWords = (text: string) => (
    <View style={[styles.empty, { marginBottom: roomBelow }]}>
      <Image source={Pictures.empty} style={isSmall ? styles.smallPicture : styles.picture} />
      <Text size={isSmall ? 12 : 16} style={styles.text}>
        {text}
      </Text>
    </View>
  );

  return (
    <PagedList
      pages={search.pages}
      data={search.words}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <WordRow word={item} height={rowHeight} onPress={onPick} />}
      placeholder={noWords('Đang tìm kiếm ...')}
      emptyView={noWords('Hiện chưa có từ này. Chúng mình đang cập nhật thêm nhiều từ hơn cho bạn')}
      contentContainerStyle={search.words.length ? { paddingBottom: roomBelow } : undefined}
    />
  );
}

const styles = StyleSheet.create({
  empty: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(12),
    padding: ratioW(24),
  },
  picture: { width: ratioW(150), height: ratioW(150) },
  smallPicture: { width: ratioW(100), height: ratioW(100) },
  text: { textAlign: 'center', color: CommonColors.gray1 },
});
