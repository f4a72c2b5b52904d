import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CategoryChips } from '#/components/search/CategoryChips';
import { FoundList } from '#/components/search/FoundList';
import { SearchBar } from '#/components/search/SearchBar';
import { Text } from '#/components/Text';
import { useBlockBack } from '#/hooks/back-press';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import type { AITopicGroup } from '../situations';
import { SEARCH_PLACEHOLDER } from './placeholder';
import { CARD, SearchQuiboItem } from './SearchQuiboItem';
import { SEARCH_SCREEN, trackTyping } from './tracking';
import { useFetchDataSearch } from './use-fetch-data-search';

/** Searches the tutor's situations by words and by category. */
export default function SearchQuiboScreen() {
  useBlockBack();
  const paddingTop = useNavPadding();
  const [text, setText] = useState('');
  const [category, setCategory] = useState<AITopicGroup['id']>();
  const { found, categories } = useFetchDataSearch(text, category);

  useEffect(() => trackingScreen(SEARCH_SCREEN), []);

  return (
    <View style={[styles.screen, { paddingTop }]}>
      <SearchBar
        placeholder={SEARCH_PLACEHOLDER}
        text={text}
        onChangeText={setText}
        onSubmit={found.retry}
        onFocus={trackTyping}
      />
      <CategoryChips
        categories={categories ?? []}
        chosen={category}
        onChoose={(id) => {
          trackPress(SEARCH_SCREEN, 'category');
          setCategory(id);
        }}
        isLoading={!categories && found.isLoading}
      />
      {category === undefined && (
        <Text role="heading" size={14} weight="semibold" style={styles.title}>
          Đề xuất cho bạn
        </Text>
      )}
      <FoundList
        found={found}
        itemSize={CARD}
        emptyText="Không có tình huống"
        renderItem={(item) => <SearchQuiboItem item={item} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  title: { marginLeft: ratioW(16), marginBottom: ratioW(12) },
});
