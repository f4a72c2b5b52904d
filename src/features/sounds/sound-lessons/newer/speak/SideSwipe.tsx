import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

/** The minimum length of a swipe, in points. */
const SWIPE = 50;
/** How far a touch has to move before it is a swipe or a scroll instead of a press, in points. */
const BEGIN = 10;

interface Props {
  onSwipe: (way: 'left' | 'right') => void;
  children: ReactNode;
}

/** Calls `onSwipe` at the end of a swipe to the left or right. */
export function SideSwipe({ onSwipe, children }: Props) {
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-BEGIN, BEGIN])
    .failOffsetY([-BEGIN, BEGIN])
    .onEnd(({ translationX }) => {
      if (Math.abs(translationX) > SWIPE) onSwipe(translationX > 0 ? 'right' : 'left');
    });

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y" userSelect="none">
      {/* The gesture is attached to a view that stays in place. If it were attached to the children, it
          would slide away with them. */}
      <View style={styles.area}>{children}</View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
