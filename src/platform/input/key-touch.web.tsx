import type { MouseEvent, PointerEvent } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

import type { KeyTouchProps } from './key-touch';

/** The touch area of a key of an on-screen keyboard, which takes touches and clicks. */
export function KeyTouch({ onDown, onUp, style, ...area }: KeyTouchProps) {
  const touch = {
    onPointerDown: ({ button }: PointerEvent) => button === 0 && onDown(),
    onPointerUp: onUp,
    onPointerCancel: onUp,
    onPointerLeave: onUp,
    // Keeps the focus where it is.
    onMouseDown: (event: MouseEvent) => event.preventDefault(),
    // A click without a pointer comes from a screen reader.
    onClick: ({ detail }: MouseEvent) => {
      if (detail > 0) return;
      onDown();
      onUp();
    },
  } as unknown as ViewProps;
  return <View {...area} {...touch} style={[style, calm]} />;
}

/** Keeps two quick taps, which type two letters, from zooming the page. */
const calm = { touchAction: 'none', userSelect: 'none', cursor: 'pointer' } as ViewStyle;
