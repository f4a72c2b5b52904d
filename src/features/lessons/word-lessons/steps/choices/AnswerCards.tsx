import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalAnswer } from '#/components/answers/GlobalAnswer';
import { useShuffled } from '#/hooks/shuffled';
import { ratioW } from '#/theme/scale';

import { revealedHeight } from './card-height';
import type { Card } from './cards';
import type { Tries } from './tries';

/**
 * The layout of the cards. Lengths are in points on a screen 375 points wide, and are scaled to the real
 * screen.
 */
export interface CardLayout {
  width: number;
  /** The minimum height. Cards with long texts are higher. */
  height: number;
  gap: number;
  radius?: number;
  /** Makes all cards as high as the one with the longest texts. */
  isEven?: boolean;
  /** How far a wrong card swings, in degrees. */
  rotate?: number;
}

/** Two rows of two cards. */
const GRID: CardLayout = { width: 165.5, height: 87, gap: 13, isEven: true };

export interface AnswerCardsProps {
  cards: readonly Card[];
  tries: Tries;
  isDisabled: boolean;
  /** Called at most once for each card. */
  onChoose: (card: Card) => void;
  /** Swaps the two texts of a card when it is revealed, so that `content` becomes the main line. */
  isReverseTitle?: boolean;
  layout?: CardLayout;
}

/** The answer cards, in random order. When the tries are used up, the right card is revealed. */
export function AnswerCards({ cards, ...props }: AnswerCardsProps) {
  const order = useShuffled(cards);
  // When the options change, the cards remount, so that none of them is still marked as tried.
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
  // The cards that have been pressed. A card is locked only by the next render, and a second press can come
  // before that.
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
