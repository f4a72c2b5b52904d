import { useEffect, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useSwipedCards } from '#/hooks/swiped-cards';
import { snappingCard } from '#/platform/input/snapping-row';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { canSeek } from '../players/GlobalVideoComponent/seeking';

export interface CardRowHandle {
  /** Brings a card into the middle. From here on the row is no longer under the learner's hand. */
  show: (place: number, isAnimated?: boolean) => void;
  /** The learner has moved the row, and it has not come to rest yet. */
  isSwiping: () => boolean;
}

interface Props<Card> {
  ref?: Ref<CardRowHandle>;
  cards: readonly Card[];
  /** The card in the middle, from 0. */
  place: number;
  /** Points. Without a width of its own, the row shows one card at a time. */
  size: { width: number; height: number; gap: number; rowWidth?: number };
  renderCard: (card: Card, place: number) => ReactNode;
  /** Under the learner's hand another card has come into the middle. */
  onPass: (place: number) => void;
  /** The hand has let go, and the row has come to rest. */
  onLand: (place: number) => void;
  /** The learner can't move it. */
  isLocked?: boolean;
  /** How large the cards beside the middle one are. */
  otherScale?: number;
  /** More cards will come: a faded one looks in after the last. */
  hasMore?: boolean;
  /** Lies over the row, and is taken along by a swipe that begins on it. */
  children?: ReactNode;
}

/** So many cards are drawn to each side of the one in the middle. */
const REACH = 2;

/** Points that a card's shadow reaches beyond it. */
const SHADOW = 20;

const GROWING = { transitionProperty: 'transform', transitionDuration: 200 } as const;

/** The lines of a film as cards that snap. An old phone, which can't seek, keeps its hand off them. */
export function CardRow<Card>({
  ref,
  cards,
  place,
  size: { width, height, gap, rowWidth },
  renderCard,
  onPass,
  onLand,
  isLocked = false,
  otherScale = 1,
  hasMore = false,
  children,
}: Props<Card>) {
  const row = useRef<ScrollView>(null);
  const step = width + gap;
  const frame = rowWidth ?? step;
  const margin = (frame - step) / 2;
  const { rowProps, isSwiping, endSwipe } = useSwipedCards(row, { step, onPass, onLand });

  const opened = useRef(place);
  useEffect(() => {
    if (opened.current) row.current?.scrollTo({ x: opened.current * step, animated: false });
  }, [step]);

  useImperativeHandle(ref, () => ({
    isSwiping,
    show(next, isAnimated = true) {
      endSwipe();
      row.current?.scrollTo({ x: next * step, animated: isAnimated });
    },
  }));

  const first = Math.max(0, place - REACH);
  return (
    <ScrollView
      ref={row}
      horizontal
      scrollEnabled={canSeek && !isLocked}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: margin }}
      {...rowProps}
      style={[styles.row, { width: frame }, rowProps.style]}
    >
      {/* Where the cards come to rest, also those that are not drawn. */}
      {cards.map((_, at) => (
        <View key={at} style={[{ width: step, height }, snappingCard]} />
      ))}
      {cards.slice(first, place + REACH + 1).map((card, index) => {
        const at = first + index;
        const scale = at === place ? 1 : otherScale;
        return (
          <Animated.View
            key={at}
            style={[
              styles.card,
              GROWING,
              { left: margin + at * step + gap / 2, width, height, transform: [{ scale }] },
            ]}
          >
            {renderCard(card, at)}
          </Animated.View>
        );
      })}
      {hasMore && (
        // As much of it as there is room for, or the row could be moved on to it.
        <View
          style={[
            styles.card,
            styles.next,
            { left: margin + cards.length * step + gap / 2, width: margin - gap / 2, height },
          ]}
        />
      )}
      {!!children && (
        <View style={[styles.card, styles.over, { left: place * step, width: frame, height }]}>
          {children}
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // With room for the cards' shadows.
  row: { flexGrow: 0, marginVertical: -SHADOW, paddingVertical: SHADOW },
  card: { position: 'absolute' },
  over: { pointerEvents: 'box-none' },
  next: {
    borderTopLeftRadius: ratioW(24),
    borderBottomLeftRadius: ratioW(24),
    backgroundColor: CommonColors.white2,
  },
});
