import { ScrollView, StyleSheet, View } from 'react-native';

import { TapSurface } from '#/components/Pressable';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { DictionaryEntry } from '../records';
import { FoundWords } from './FoundWords';
import type { DictionarySearch } from './use-dictionary-search';
import { WordRow } from './WordRow';

interface Props {
  search: DictionarySearch;
  history: DictionaryEntry[];
  onPick: (word: DictionaryEntry) => void;
  onClose: () => void;
}

const ROW = 35;

/** The panel with results or past searches. It covers the shown word while the learner looks for another. */
export const SearchContent = ({ search, history, onPick, onClose }: Props) => (
  <KeyboardRoom style={styles.layer}>
    <TapSurface style={StyleSheet.absoluteFill} onPress={onClose} />
    <View style={styles.panel}>
      {search.text ? (
        <FoundWords isSmall search={search} rowHeight={ROW} onPick={onPick} />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled">
          {history.map((word, place) => (
            <WordRow key={`${word.id} ${place}`} word={word} height={ROW} onPress={onPick} />
          ))}
        </ScrollView>
      )}
    </View>
  </KeyboardRoom>
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    paddingBottom: CommonSize.bottomTabHeight,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  panel: {
    flexShrink: 1,
    width: ratioW(340),
    maxHeight: ratioH(320),
    borderBottomLeftRadius: ratioW(16),
    borderBottomRightRadius: ratioW(16),
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
});
