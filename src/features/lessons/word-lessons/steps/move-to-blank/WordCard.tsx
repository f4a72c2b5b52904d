/*
 * Shows the word to place and lets the learner drag it. The gesture callbacks run on the UI
 * thread, where they move the chip through shared values, and they schedule `begin`, `moveTo` and
 * `end` on the JS thread to keep the `DragArea` informed. These must arrive in that order, because
 * `begin` measures the places that `moveTo` searches, and `end` drops the word on the place
 * hovered last. The measured width of the word goes up through `onWordWidth` and comes back as
 * `widthWord`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useDragSource } from './drag-area';
import { sentenceText } from './sentence-text';

interface Props {
  word: string;
  wordType?: string;
  widthWord: number;
  onWordWidth: (width: number) => void;
}

/**
 * The step reserves at least this height, so that the layout keeps its space while the card is
 * gone.
 */
export const CARD_HEIGHT = ratioW(102);
const CHIP_HEIGHT = ratioW(40);
/** How much wider the chip is than its word, in points. */
const CHIP_ROOM = 20;
const GLIDE_HOME = { duration: 200 };

/**
 * The card with the word to place. When the learner touches it, it turns into a chip that follows the
 * finger.
 */
export function WordCard({ word, wordType, widthWord, onWordWidth }: Props) {
  const [card, area] = useDragSource();
  // Stays true from the touch until the chip has glided home, not just until the release.
  const isLifted = useSharedValue(false);
  // The centre of the chip, relative to the card's top left corner.
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const [size, setSize] = useState({ width: 0, height: 0 });

  const begin = () => area?.begin();
  const moveTo = (across: number, down: number) => area?.moveTo(across, down);
  // If a place took the word, the step removes the card, so there is nothing to glide back.
  // Otherwise the chip returns to the card's centre, for example (100, 50) on a card of 200 by
  // 100.
  function end(isReleased: boolean) {
    if (area?.end(isReleased ? word : undefined)) return;
    x.set(withTiming(size.width / 2, GLIDE_HOME));
    // `isHome` is false if a new touch interrupts the glide. The chip then stays lifted for the
    // new drag.
    y.set(withTiming(size.height / 2, GLIDE_HOME, (isHome) => isHome && isLifted.set(false)));
  }

  // With a minimum distance of 0, the pan doesn't wait for the finger to travel first.
  const drag = Gesture.Pan()
    .minDistance(0)
    .maxPointers(1)
    .onBegin((finger) => {
      x.set(finger.x);
      y.set(finger.y);
      isLifted.set(true);
      scheduleOnRN(begin);
    })
    .onUpdate((finger) => {
      x.set(finger.x);
      y.set(finger.y);
      scheduleOnRN(moveTo, finger.x, finger.y);
    })
    .onFinalize((finger, isReleased) => {
      // Updates the hovered place to the point of release before `end` reads it. A cancelled drag
      // skips this, as it drops no word.
      if (isReleased) scheduleOnRN(moveTo, finger.x, finger.y);
      scheduleOnRN(end, isReleased);
    });

  const chipWidth = widthWord + CHIP_ROOM;
  // The card is only made transparent, so it keeps its size and the origin of the finger's
  // coordinates.
  const resting = useAnimatedStyle(() => ({ opacity: isLifted.get() ? 0 : 1 }));
  // Shifts the chip by half its size to centre it on the finger: a word 40 wide gives a chip 60
  // wide, and a finger at x = 100 puts its left edge at 70.
  const following = useAnimatedStyle(() => ({
    opacity: isLifted.get() ? 1 : 0,
    transform: [{ translateX: x.get() - chipWidth / 2 }, { translateY: y.get() - CHIP_HEIGHT / 2 }],
  }));

  return (
    <GestureDetector gesture={drag}>
      <View
        ref={card}
        collapsable={false}
        accessible
        accessibilityLabel={`Từ cần đặt vào câu: ${word}`}
        style={styles.place}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      >
        <Animated.View style={[styles.card, resting]}>
          <Text
            style={styles.word}
            onLayout={({ nativeEvent }) => onWordWidth(nativeEvent.layout.width)}
          >
            {word}
          </Text>
          {!!wordType && (
            <Text size={16} style={styles.wordType}>
              {wordType}
            </Text>
          )}
        </Animated.View>
        <Animated.View aria-hidden style={[styles.chip, { width: chipWidth }, following]}>
          <Text style={styles.word}>{word}</Text>
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center', maxWidth: '92%', cursor: 'pointer' },
  card: {
    minHeight: CARD_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderRadius: ratioW(24),
    borderWidth: 2,
    borderColor: CommonColors.border,
    backgroundColor: CommonColors.white,
  },
  chip: {
    position: 'absolute',
    top: 0,
    left: 0,
    minHeight: CHIP_HEIGHT,
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 12px ${CommonColors.shadow5}`,
    pointerEvents: 'none',
  },
  word: sentenceText,
  wordType: { color: CommonColors.gray4 },
});
