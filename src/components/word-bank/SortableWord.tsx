import type { ReactNode } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';

import { DRAG_AFTER } from '#/components/drag-after';
import { activation } from '#/platform/input/activation';

import { answerRows, carry, drop, grab, toggle, type Bank } from './moves';

interface Props {
  bank: Bank;
  index: number;
  /** How far the words in the answer area are below the top of their row. */
  wordOrderTop: number;
  isDisable: boolean;
  /** The word's name for screen readers. */
  label: string;
  /** What the chip looks like. */
  children: ReactNode;
}

export const GLIDE = { duration: 250 };
/**
 * A finger that moves fewer points than this has tapped. This is less than half of the narrowest word, so
 * that a drag to the next position isn't taken for a tap.
 */
const SLIP = 20;
/**
 * A press of up to this many milliseconds counts as a tap. This is long, so that slow presses count, too.
 */
const LONGEST_TAP = 5000;
const LIFTED = 1.06;
/**
 * On iPhones, a new `zIndex` ends the touches on the words that come after this one, so a second finger would
 * lose its word. There, gliding words may pass beneath others.
 */
const RAISES_GLIDING = Platform.OS !== 'ios';

/** A word of the bank. It follows a finger that drags it, and otherwise glides to its place. */
export function SortableWord({ bank, index, wordOrderTop, isDisable, label, children }: Props) {
  const { held, answerLines, wordHeight, lineGap } = bank;
  const { order, x, y, originalX, originalY } = bank.offsets[index]!;
  const left = useSharedValue(originalX);
  const top = useSharedValue(originalY);
  const isGliding = useSharedValue(false);
  const isCarried = useSharedValue(false);
  // Where the finger and the chip were when the touch began. The drag begins only later, when a fast finger
  // is already far away.
  const met = useSharedValue({ x: 0, y: 0, left: 0, top: 0 });

  useAnimatedReaction(
    () => {
      if (held.value === index) return undefined;
      if (order.value >= 0) return { left: x.value, top: y.value + wordOrderTop };
      const lower = (answerRows(bank) - answerLines) * (wordHeight + lineGap);
      return { left: originalX, top: originalY + lower };
    },
    (place, before) => {
      if (!place || (place.left === before?.left && place.top === before.top)) return;
      // On the first call, the word appears in its place without an animation.
      if (before === null) {
        left.set(place.left);
        top.set(place.top);
        return;
      }
      isGliding.set(true);
      left.set(withTiming(place.left, GLIDE));
      top.set(
        withTiming(place.top, GLIDE, (isThere) => {
          if (isThere) isGliding.set(false);
        }),
      );
    },
  );

  const drag = Gesture.Pan()
    .minDistance(DRAG_AFTER)
    .onBegin(({ absoluteX, absoluteY }) => {
      met.set({ x: absoluteX, y: absoluteY, left: left.get(), top: top.get() });
    })
    .onStart(() => {
      isCarried.set(false);
      grab(bank, index);
    })
    .onChange(({ absoluteX, absoluteY }) => {
      if (held.get() !== index) return;
      const across = absoluteX - met.get().x;
      const down = absoluteY - met.get().y;
      left.set(met.get().left + across);
      top.set(met.get().top + down);
      if (Math.hypot(across, down) > SLIP) isCarried.set(true);
      if (isCarried.get()) carry(bank, index, left.get(), top.get());
    })
    .onFinalize(() => {
      if (held.get() !== index) return;
      if (isCarried.get()) return drop(bank, index);
      held.set(-1);
      toggle(bank, index);
    });
  const tap = Gesture.Tap()
    .maxDuration(LONGEST_TAP)
    .onEnd(() => toggle(bank, index));

  const moving = useAnimatedStyle(() => {
    const isHeld = held.value === index;
    return {
      zIndex: isHeld ? 3 : isGliding.value && RAISES_GLIDING ? 2 : 1,
      transform: [
        { translateX: left.value },
        { translateY: top.value },
        { scale: withTiming(isHeld ? LIFTED : 1, { duration: 120 }) },
      ],
    };
  });

  return (
    <GestureDetector gesture={Gesture.Race(drag, tap)}>
      <Animated.View
        accessibilityRole="button"
        accessibilityLabel={label}
        aria-disabled={isDisable}
        {...activation(() => scheduleOnUI(toggle, bank, index))}
        style={[styles.chip, moving]}
      >
        {children}
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  chip: { position: 'absolute', top: 0, left: 0, cursor: 'pointer' },
});
