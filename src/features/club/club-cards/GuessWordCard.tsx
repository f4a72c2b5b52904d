import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ROLE } from '#/features/club/club-base/records';
import type { ClubLearnWord } from '#/features/club/club-game/records';
import type { Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { fittingSize } from './fitting-size';

/** The width of the texts, in design units. */
const WIDTH = 285;
const WORD = { least: 20, most: 36, width: WIDTH };

/**
 * The card of the word in play. The player who describes the word sees it with its meaning. The others see
 * only some of its letters until it has been guessed or skipped.
 */
export function GuessWordCard({ role, cards, reveal }: Pick<Room, 'role' | 'cards' | 'reveal'>) {
  const entry = (cards?.data[cards.current_learn_index] ?? {}) as Partial<ClubLearnWord>;
  const isDescriber = role === ROLE.owner1;
  const kind = isDescriber ? undefined : reveal?.kind;
  const white = kind && styles.white;
  const word = isDescriber || kind ? entry.word : entry.answer;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={[styles.card, kind && styles[kind]]}
      contentContainerStyle={styles.content}
    >
      <View style={styles.middle}>
        <Text size={fittingSize(word, WORD)} weight="semibold" style={[styles.text, white]}>
          {word}
        </Text>
        <Text size={16} style={[styles.text, styles.gray, white]}>
          {entry.word_type}
          {isDescriber && entry.meaning_vi}
        </Text>
      </View>
      {!kind && (
        <Text size={14} style={[styles.text, styles.gray]}>
          {isDescriber ? entry.owner_description : entry.user2_description}
        </Text>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, alignSelf: 'stretch', borderRadius: ratioW(24) },
  content: { flexGrow: 1, alignItems: 'center', gap: ratioW(8), padding: ratioW(16) },
  correct: { backgroundColor: CommonColors.green },
  skip: { backgroundColor: CommonColors.red1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: ratioW(4) },
  text: { maxWidth: ratioW(WIDTH), textAlign: 'center' },
  gray: { color: CommonColors.gray12 },
  white: { color: CommonColors.white },
});
