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

/** Milliseconds in which a row goes on by one card: slow enough to read it. */
const CARD_MS = 7000;

const GAP = ratioW(16);
const STRIDE = CARD_WIDTH + GAP;

interface Props {
  ratings?: UserRating[];
  isToRight?: boolean;
}

/** A row of cards that passes by without an end. */
export function MarqueeApp({ ratings = [], isToRight = false }: Props) {
  const isStill = useReducedMotion();
  if (!ratings.length) return null;
  if (isStill) return <StillRow ratings={ratings} />;

  const Lap = isToRight ? ToRight : ToLeft;
  const width = ratings.length * STRIDE;
  // When the first lap has just gone, the others still fill the window.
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

/** For a learner who wants little motion: they move it themselves. */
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
