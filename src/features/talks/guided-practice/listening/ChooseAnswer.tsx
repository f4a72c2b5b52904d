import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useShuffled } from '#/hooks/shuffled';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ExerciseEvent } from './logic/exercise';
import type { Choice, ChoiceData } from './records';

interface Props {
  data: ChoiceData;
  /** The card that the learner has pressed. */
  card?: Choice;
  send: (event: ExerciseEvent) => void;
}

/** The answers to choose from, as cards. The pressed one shows whether it was right. */
export function ChooseAnswer({ data, card: pressed, send }: Props) {
  const cards = useShuffled(data.answers);

  return (
    <View style={styles.cards}>
      {cards.map((card, place) => {
        const color = card.is_true_answer ? RIGHT : CommonColors.red3;
        const isPressed = card === pressed;
        return (
          <Pressable
            key={place}
            disabled={!!pressed}
            selected={isPressed}
            style={[styles.card, isPressed && { borderColor: color }]}
            onPress={() => send({ type: 'choose', card })}
          >
            <Text size={14} weight="semibold" style={[styles.text, isPressed && { color }]}>
              {card.text}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const RIGHT = '#009586';

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(8) },
  card: {
    // Two cards fill a row, and a single one at the end has the same width.
    flexBasis: '48%',
    minHeight: ratioW(56),
    justifyContent: 'center',
    padding: ratioW(8),
    borderWidth: 2,
    borderColor: CommonColors.border,
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  text: { textAlign: 'center', color: CommonColors.gray1 },
});
