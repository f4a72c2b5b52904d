import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TabView } from 'react-native-tab-view';

import { useVoices } from '#/media/use-voices';
import { useDraggedView } from '#/platform/input/mouse-drag';
import type { RootState } from '#/store/state';
import { CommonSize } from '#/theme/sizes';

import { BookPage } from './BookPage';
import { HeaderVocabularyBook } from './HeaderVocabularyBook';
import { RELEARNED_KEY, type BookGroup, type MemoryBookItem } from './memory-book';

interface Props {
  groups: BookGroup[];
  selected: number;
  onChangeIndex: (index: number) => void;
  /** The first page holds a word that has just come back. */
  hasNew: boolean;
  onRelearn: (item: MemoryBookItem) => void;
}

const WINDOW = { width: CommonSize.srcWidth };

/** A page for each group, turned by a swipe or by its tab. One word is heard at a time. */
export function VocabularyBookList({ groups, selected, onChangeIndex, hasNew, onRelearn }: Props) {
  const view = useRef<View>(null);
  useDraggedView(view);
  const [letGoOn, setLetGoOn] = useState<number>();
  const isCovered = useSelector(({ app }: RootState) => app.isModalShow);
  const voices = useVoices(!useIsFocused() || isCovered);

  function select(index: number) {
    setLetGoOn(undefined);
    onChangeIndex(index);
  }

  const routes = groups.map((group, index) => ({ key: group.key, index, group }));
  return (
    <View ref={view} style={styles.pages}>
      <TabView
        navigationState={{ index: selected, routes }}
        onIndexChange={select}
        onSwipeStart={() => setLetGoOn(undefined)}
        onSwipeEnd={() => setLetGoOn(selected)}
        initialLayout={WINDOW}
        overScrollMode="never"
        renderTabBar={({ position }) => (
          <HeaderVocabularyBook
            groups={groups}
            selected={selected}
            position={position}
            letGoOn={letGoOn === selected ? letGoOn : undefined}
            hasNew={hasNew}
            onSelect={select}
          />
        )}
        renderScene={({ route: { group, index } }) => (
          <BookPage
            group={group}
            isSelected={index === selected}
            onPlay={(audio) => audio && voices.play(audio)}
            onRelearn={group.key === RELEARNED_KEY ? onRelearn : undefined}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // A mouse that marks text loses the swipe.
  pages: { flex: 1, userSelect: 'none' },
});
