import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ROLE } from '#/features/club/club-base/records';
import type { ClubLearnWord } from '#/features/club/club-game/records';
import type { Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The word in play: whoever describes it sees more of it than whoever guesses. */
export function GuessWordCard({ role, cards, reveal }: Pick<Room, 'role' | 'cards' | 'reveal'>) {
  const entry = (cards?.data[cards.current_learn_index] ?? {}) as Partial<ClubLearnWord>;
  const isDescriber = role === ROLE.owner1;
  const kind = isDescriber ? undefined : reveal?.kind;
  const white = kind && styles.white;
  return (
    <View style={[styles.card, kind && styles[kind]]}>
      <View style={styles.middle}>
        <Text
          size={36}
          weight="semibold"
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.word, white]}
        >
          {isDescriber || kind ? entry.word : entry.answer}
        </Text>
        <Text size={16} style={[styles.type, white]}>
          {entry.word_type}
          {isDescriber && entry.meaning_vi}
        </Text>
      </View>
      {!kind && (
        <Text size={14} style={styles.line}>
          {isDescriber ? entry.owner_description : entry.user2_description}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', padding: ratioW(24), borderRadius: ratioW(24) },
  correct: { backgroundColor: CommonColors.green },
  skip: { backgroundColor: CommonColors.red1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ratioW(8) },
  word: { textAlign: 'center' },
  type: { textAlign: 'center', color: CommonColors.gray12 },
  white: { color: CommonColors.white },
  line: { maxWidth: ratioW(285), textAlign: 'center', color: CommonColors.gray12 },
});
