/*
 * Holds the words and the category of the search and passes both to useTopicSearch, which searches
 * again whenever either changes. The bar and the filter change this state; the list below shows
 * the outcome.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { trackingScreen } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { SearchBar } from './SearchBar';
import { TabContent } from './TabContent';
import { TabFilter } from './TabFilter';
import { SEARCH_SCREEN } from './tracking';
import { useTopicSearch } from './use-topic-search';

/** Looks for a situation by words and by category. */
export default function SearchLearfeedScreen() {
  const paddingTop = useNavPadding();
  const [text, setText] = useState('');
  // Undefined means that no category is chosen. The heading for suggestions depends on this alone,
  // so it stays while the learner types words.
  const [category, setCategory] = useState<string>();
  const { found, categories } = useTopicSearch(text, category);

  // The empty list of dependencies counts one visit for each mount, not one for each search.
  useEffect(() => {
    trackingScreen(SEARCH_SCREEN);
  }, []);

  return (
    <View style={[styles.screen, { paddingTop }]}>
      <SearchBar text={text} onChangeText={setText} onSubmit={found.retry} />
      <TabFilter
        data={categories ?? []}
        category={category}
        setCategory={setCategory}
        isLoading={!categories && found.isLoading}
      />
      {!category && (
        <Text accessibilityRole="header" size={14} weight="semibold" style={styles.title}>
          Tình huống đề xuất cho bạn
        </Text>
      )}
      <TabContent found={found} searchText={text} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  title: { marginLeft: ratioW(16), marginBottom: ratioW(12) },
});
