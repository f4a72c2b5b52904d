import type { ReactNode } from 'react';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';

/** Around the whole app: gestures are heard only inside it. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return <GestureHandlerRootView style={{ flex: 1 }}>{children}</GestureHandlerRootView>;
}

export interface SwipeUpProps {
  /** How many points a finger has to move. */
  distance: number;
  onSwipe: () => void;
  children: ReactNode;
}

export function SwipeUp({ distance, onSwipe, children }: SwipeUpProps) {
  const gesture = Gesture.Pan().activeOffsetY(-distance).runOnJS(true).onStart(onSwipe);
  return <GestureDetector gesture={gesture}>{children}</GestureDetector>;
}
