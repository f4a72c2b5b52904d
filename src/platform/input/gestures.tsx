import type { ReactNode } from 'react';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';

/** Wraps the whole app. Gestures only work inside it. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return <GestureHandlerRootView style={{ flex: 1 }}>{children}</GestureHandlerRootView>;
}

export interface SwipeUpProps {
  /** How far the finger has to move up, in points. */
  distance: number;
  onSwipe: () => void;
  children: ReactNode;
}

export function SwipeUp({ distance, onSwipe, children }: SwipeUpProps) {
  const gesture = Gesture.Pan().activeOffsetY(-distance).runOnJS(true).onStart(onSwipe);
  return <GestureDetector gesture={gesture}>{children}</GestureDetector>;
}
