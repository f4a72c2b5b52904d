import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';

import { useDropPlace } from './drag-area';
import { LINE, sentenceText } from './sentence-text';

export interface ReceiveViewProps {
  /** The word that is placed here when the learner presses the place. */
  word: string;
  /** The width of the word's text on its card. */
  widthWord: number;
  /** Whether the word has been placed, here or elsewhere. */
  isShowAnswer: boolean;
  /** Whether a space follows the place. */
  isSpace?: boolean;
  setShowAnswer?: (isShown: boolean) => void;
  setDataAnswer: (word: string) => void;
  /** The name of the place for screen readers. */
  label?: string;
}

const WIDTH = 48;
/** How much wider a place is than the word that is dragged above it or dropped there, in points. */
const ROOM = 25;
const OPENING = { duration: 300 };
const CLOSING = { duration: 200 };

/**
 * A place for a word in a sentence. The learner presses it, or drags a `WordCard` of the same `DragArea` to
 * it.
 */
export function ReceiveView({
  word,
  widthWord,
  isShowAnswer,
  isSpace = false,
  setShowAnswer,
  setDataAnswer,
  label = 'Chỗ trống',
}: ReceiveViewProps) {
  const [held, setHeld] = useState<{ word: string; wasDropped: boolean }>();

  function take(placed: string, wasDropped: boolean) {
    if (isShowAnswer) return;
    setShowAnswer?.(true);
    setDataAnswer(placed);
    setHeld({ word: placed, wasDropped });
  }
  const [ref, isHovered] = useDropPlace((dropped) => take(dropped, true));

  const isClosed = isShowAnswer && !held;
  const isOpen = isHovered || held?.wasDropped;
  const wanted = isClosed ? 0 : isOpen ? Math.max(WIDTH, widthWord + ROOM) : WIDTH;
  const width = useSharedValue(wanted);
  useEffect(() => width.set(withTiming(wanted, wanted ? OPENING : CLOSING)), [wanted, width]);
  const sizing = useAnimatedStyle(() => ({ width: width.get() }));

  return (
    <>
      <Pressable
        ref={ref}
        label={label}
        activeOpacity={1}
        disabled={isShowAnswer}
        onPress={() => take(word, false)}
      >
        <Animated.View style={[styles.box, (isHovered || held) && styles.chosen, sizing]}>
          <Text numberOfLines={1} style={styles.unseen}>
            {held?.word}
          </Text>
        </Animated.View>
      </Pressable>
      {isSpace && (
        <Text aria-hidden style={styles.unseen}>
          {' '}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    height: LINE,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: CommonColors.bg1,
  },
  chosen: { backgroundColor: CommonColors.jade_green6 },
  unseen: { ...sentenceText, color: CommonColors.transparent },
});
