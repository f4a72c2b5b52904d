import { useEffect, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useSwipedCards } from '#/hooks/swiped-cards';
import { snappingCard } from '#/platform/input/snapping-row';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { canSeek } from '../players/GlobalVideoComponent/seeking';

export interface CardRowHandle {
  /** Scrolls a card into the middle, and ends any swipe of the learner. */
  show: (place: number, isAnimated?: boolean) => void;
  /** Whether the learner is swiping, or the row is still moving from the swipe. */
  isSwiping: () => boolean;
}

interface Props<Card> {
  ref?: Ref<CardRowHandle>;
  cards: readonly Card[];
  /** The index of the card in the middle. */
  place: number;
  /** Sizes in points. Without `rowWidth`, the row shows one card at a time. */
  size: { width: number; height: number; gap: number; rowWidth?: number };
  renderCard: (card: Card, place: number) => ReactNode;
  /** Called when the learner's swipe has brought another card into the middle. */
  onPass: (place: number) => void;
  /** Called when the row has stopped after a swipe. */
  onLand: (place: number) => void;
  /** Keeps the learner from moving the row. */
  isLocked?: boolean;
  /** The scale of the cards beside the middle one. */
  otherScale?: number;
  /** Whether more cards will follow. If so, a pale one is partly visible after the last. */
  hasMore?: boolean;
  /** Shown on top of the middle card. A swipe that begins here moves the row, too. */
  children?: ReactNode;
}

/** The number of cards that are rendered on each side of the middle one. */
const REACH = 2;

/** How far a card's shadow extends beyond the card, in points. */
const SHADOW = 20;

const GROWING = { transitionProperty: 'transform', transitionDuration: 200 } as const;

/**
 * A row of cards that snap into place, such as the lines of a film. On old phones, which can't seek in
 * films, the learner can't move the row.
 */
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
      // Android rounds `snapToInterval` down to whole pixels, which would add up over the lines of a long film.
      snapToOffsets={cards.map((_, at) => at * step)}
      style={[styles.row, { width: frame }, rowProps.style]}
    >
      {/* These empty views are the places at which the row snaps, one for each card. Only the cards near
          the middle are rendered. */}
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
        // Only as wide as its visible part. Otherwise the learner could scroll to it.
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
  // Leaves room for the cards' shadows.
  row: { flexGrow: 0, marginVertical: -SHADOW, paddingVertical: SHADOW },
  card: { position: 'absolute' },
  over: { pointerEvents: 'box-none' },
  next: {
    borderTopLeftRadius: ratioW(24),
    borderBottomLeftRadius: ratioW(24),
    backgroundColor: CommonColors.white2,
  },
});
