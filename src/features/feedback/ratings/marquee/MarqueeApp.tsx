import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { looping } from '#/platform/drawing/looping';
import { useDraggedRow } from '#/platform/input/mouse-drag';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { CARD_WIDTH, RatingCard } from './RatingCard';
import type { UserRating } from './records';

const START = { transform: [{ translateX: '0%' }] };
const END = { transform: [{ translateX: '-100%' }] };
const ToLeft = looping(START, END);
const ToRight = looping(END, START);

/** How long a row takes to move by one card, in milliseconds. This leaves time to read the card. */
const CARD_MS = 7000;

const GAP = ratioW(16);
const STRIDE = CARD_WIDTH + GAP;

interface Props {
  ratings?: UserRating[];
  isToRight?: boolean;
}

/** A row of cards that passes by without end. */
export function MarqueeApp({ ratings = [], isToRight = false }: Props) {
  const isStill = useReducedMotion();
  if (!ratings.length) return null;
  if (isStill) return <StillRow ratings={ratings} />;

  const Lap = isToRight ? ToRight : ToLeft;
  const width = ratings.length * STRIDE;
  // The row repeats its cards so often that it still fills the screen when the first copy has left it.
  const laps = 1 + Math.ceil(CommonSize.srcWidth / width);
  return (
    <Lap ms={ratings.length * CARD_MS} style={[styles.lap, { width }]}>
      {Array.from({ length: laps }, (_, lap) => (
        <View key={lap} aria-hidden={lap > 0} style={styles.cards}>
          {ratings.map((rating, index) => (
            <RatingCard key={index} {...rating} />
          ))}
        </View>
      ))}
    </Lap>
  );
}

/** The row for learners with reduced motion. It stands still until they drag it. */
function StillRow({ ratings }: { ratings: UserRating[] }) {
  const row = useRef<ScrollView>(null);
  const dragProps = useDraggedRow(row);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.still}
      contentContainerStyle={styles.stillCards}
      {...dragProps}
    >
      {ratings.map((rating, index) => (
        <RatingCard key={index} {...rating} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  lap: { flexDirection: 'row' },
  cards: { flexDirection: 'row', gap: GAP, paddingRight: GAP },
  still: { flexGrow: 0 },
  stillCards: { gap: GAP, paddingHorizontal: GAP },
});
