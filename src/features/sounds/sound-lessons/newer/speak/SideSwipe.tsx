import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

/** Points that a finger or the mouse moves at least. */
const SWIPE = 50;
/** Points after which it is no press and no scroll any more. */
const BEGIN = 10;

interface Props {
  onSwipe: (way: 'left' | 'right') => void;
  children: ReactNode;
}

/** Tells of a swipe to a side once it has ended. */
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
      {/* What slides away under it would take the gesture along. */}
      <View style={styles.area}>{children}</View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
