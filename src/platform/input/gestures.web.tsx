import { useRef, type ReactNode } from 'react';
import { StyleSheet, View, type PointerEvent, type ViewStyle } from 'react-native';

import type { SwipeUpProps } from './gestures';

// The gesture library would be a tenth of all scripts loaded at startup, so the components here do without
// it. It loads with the first screen where something can be dragged. In browsers, it needs no root view.

export function GestureRoot({ children }: { children: ReactNode }) {
  return <View style={{ flex: 1 }}>{children}</View>;
}

export function SwipeUp({ distance, onSwipe, children }: SwipeUpProps) {
  const startY = useRef<number>(undefined);

  const begin = ({ nativeEvent: { clientY, pointerId }, currentTarget }: PointerEvent) => {
    startY.current = clientY;
    (currentTarget as unknown as Element).setPointerCapture(pointerId);
  };
  const end = () => {
    startY.current = undefined;
  };
  const follow = ({ nativeEvent: { clientY } }: PointerEvent) => {
    if (startY.current === undefined || startY.current - clientY <= distance) return;
    end();
    onSwipe();
  };

  return (
    <View
      style={styles.area}
      onPointerDown={begin}
      onPointerMove={follow}
      onPointerUp={end}
      onPointerCancel={end}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // The area itself takes no presses. Only its child does, wherever it has moved to.
  area: { pointerEvents: 'box-none', touchAction: 'none', userSelect: 'none' } as ViewStyle,
});
