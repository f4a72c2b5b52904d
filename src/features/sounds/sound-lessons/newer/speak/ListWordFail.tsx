/*
 * Shows the words it is given as cards in a horizontal row that snaps from card to card. It
 * doesn't filter or sort: the caller decides which words have failed, and leaves the row out when
 * there are none. The same `sound` and `tip` appear on every card, and only the word differs.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalLookup } from '#/components/steps/GlobalLookup';
import { Text } from '#/components/Text';
import type { ScoredWord } from '#/media/speech/types';
import { snappingCard, useSnappingRow } from '#/platform/input/snapping-row';
import { ratioW } from '#/theme/scale';

interface Props {
  words: readonly ScoredWord[];
  /**
   * Without slashes, since they are added when the card is drawn.
   */
  sound: string;
  /** How to say the sound better. */
  tip?: string;
}

/** A row of cards, one for each word in which the sound scored too low. */
export function ListWordFail({ words, sound, tip }: Props) {
  const row = useRef<ScrollView>(null);
  // The second argument is the distance between the left edges of neighbouring cards: 320 + 16 =
  // 336 before scaling. `style` is taken out of the result so that it can be merged with the row's
  // own style.
  const { style, ...snapping } = useSnappingRow(row, WIDTH + GAP);

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.cards}
      {...snapping}
      style={[styles.list, style]}
    >
      {words.map((word, index) => (
        <View key={index} style={[styles.card, snappingCard]}>
          <GlobalLookup
            letters={[word]}
            isIPA
            isZeroRed
            showScoreWord={[sound]}
            isFullWidth={false}
            size={24}
            weight="bold"
            style={styles.word}
          />
          <Text size={16} style={styles.sound}>{`/${sound}/`}</Text>
          <Text size={16} style={styles.tip}>
            {tip}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Sets both the card's width and the snapping distance, which have to agree or the row would come
 * to rest between cards.
 */
const WIDTH = ratioW(320);
const GAP = ratioW(16);

const styles = StyleSheet.create({
  list: { flexGrow: 0, alignSelf: 'stretch', marginTop: ratioW(16) },
  cards: { gap: GAP, paddingHorizontal: ratioW(16) },
  card: {
    width: WIDTH,
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
    borderWidth: 2,
    borderColor: '#F2F2F2',
    borderRadius: ratioW(16),
  },
  word: { textAlign: 'left' },
  sound: { color: '#3D3D3D' },
  tip: { color: '#808080' },
});
