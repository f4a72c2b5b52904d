import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalAnswer } from '#/components/answers/GlobalAnswer';
import { useShuffled } from '#/hooks/shuffled';
import { ratioW } from '#/theme/scale';

import { revealedHeight } from './card-height';
import type { Card } from './cards';
import type { Tries } from './tries';

/** All in design units. */
export interface CardLayout {
  width: number;
  /** The least one. */
  height: number;
  gap: number;
  radius?: number;
  /** All are as high as the fullest one. */
  isEven?: boolean;
  /** How far a wrong card swings, in degrees. */
  rotate?: number;
}

/** Two by two. */
const GRID: CardLayout = { width: 165.5, height: 87, gap: 13, isEven: true };

export interface AnswerCardsProps {
  cards: readonly Card[];
  tries: Tries;
  isDisabled: boolean;
  /** Once for each card at most. */
  onChoose: (card: Card) => void;
  /** Once revealed, a card's second language is its main line. */
  isReverseTitle?: boolean;
  layout?: CardLayout;
}

/** The cards in a random order. The right one shows itself when the tries are used up. */
export function AnswerCards({ cards, ...props }: AnswerCardsProps) {
  const order = useShuffled(cards);
  // Other options are other cards, none of which has been tried.
  return <Cards key={JSON.stringify(cards)} cards={order} {...props} />;
}

function Cards({
  cards,
  tries,
  isDisabled,
  onChoose,
  isReverseTitle,
  layout = GRID,
}: AnswerCardsProps) {
  // A card is locked only with its next drawing, and a second press can be faster.
  const chosen = useRef(new Set<Card>());
  function choose(card: Card) {
    if (chosen.current.has(card)) return;
    chosen.current.add(card);
    onChoose(card);
  }

  const heightOf = (card: Card) =>
    Math.max(
      layout.height,
      revealedHeight(layout.isEven ? cards : [card], layout.width, isReverseTitle),
    );

  return (
    <View style={[styles.cards, { gap: ratioW(layout.gap) }]}>
      {cards.map((card, place) => (
        <GlobalAnswer
          key={place}
          {...card}
          isReverseTitle={isReverseTitle}
          isDisable={isDisabled}
          countWrongAnswer={Math.min(tries.wrongCount, tries.limit)}
          maxWrongAnswer={tries.limit}
          rotate={layout.rotate}
          width={ratioW(layout.width)}
          borderRadius={layout.radius && ratioW(layout.radius)}
          containerStyle={{ height: ratioW(heightOf(card)) }}
          onPress={() => choose(card)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
