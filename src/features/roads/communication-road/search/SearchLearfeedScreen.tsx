/*
 * Shows a search bar, category chips and the topics found. The screen holds the typed text and the
 * chosen category, and `useTopicSearch` turns each change of them into a search. The outcome comes
 * back as `found`, which drives the list and the retry, and as `categories`, which fill the chips.
 * The heading for suggestions is shown while no category is chosen.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CategoryChips } from '#/components/search/CategoryChips';
import { FoundList } from '#/components/search/FoundList';
import { SearchBar } from '#/components/search/SearchBar';
import { Text } from '#/components/Text';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { CARD, SearchTopicItem } from './SearchTopicItem';
import { SEARCH_SCREEN, trackWords } from './tracking';
import { useTopicSearch } from './use-topic-search';

/** The search for a topic of the road, by keyword and by category. @public */
export default function SearchLearfeedScreen() {
  const paddingTop = useNavPadding();
  // Changes with every keystroke. The request itself waits for a pause, so typing doesn't send a
  // search for each letter.
  const [text, setText] = useState('');
  const [category, setCategory] = useState<string>();
  // `categories` is undefined until a reply has arrived and an empty list if the reply has none.
  // The chips therefore show as loading just during the first search, not during later ones.
  const { found, categories } = useTopicSearch(text, category);

  // The empty dependency list reports the visit once, when the screen mounts, and not at each
  // keystroke.
  useEffect(() => {
    trackingScreen(SEARCH_SCREEN);
  }, []);

  return (
    <View style={[styles.screen, { paddingTop }]}>
      <SearchBar
        placeholder="Tìm tình huống bạn muốn học"
        text={text}
        onChangeText={setText}
        onSubmit={found.retry}
        onBlur={() => trackWords(text)}
      />
      <CategoryChips
        categories={(categories ?? []).map(({ name = '' }) => ({ id: name, name }))}
        chosen={category}
        onChoose={(name) => {
          trackPress(SEARCH_SCREEN, 'category');
          // `name` is undefined when the chosen chip is pressed again, which ends the search
          // within a category.
          setCategory(name);
        }}
        isLoading={!categories && found.isLoading}
      />
      {!category && (
        <Text accessibilityRole="header" size={14} weight="semibold" style={styles.title}>
          Tình huống đề xuất cho bạn
        </Text>
      )}
      <FoundList
        found={found}
        itemSize={CARD}
        emptyText="Không có tình huống"
        renderItem={(item) => <SearchTopicItem item={item} searchText={text} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  title: { marginLeft: ratioW(16), marginBottom: ratioW(12) },
});
