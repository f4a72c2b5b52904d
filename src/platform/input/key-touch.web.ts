import type { MouseEvent, PointerEvent } from 'react';
import type { ViewProps, ViewStyle } from 'react-native';

/** Props for a key of an on-screen keyboard, which takes touches and clicks. */
export const keyTouch = (onDown: () => void, onUp: () => void) =>
  ({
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
  }) as unknown as ViewProps;

/** Keeps two quick taps, which type two letters, from zooming the page. */
export const keyTouchStyle = {
  touchAction: 'none',
  userSelect: 'none',
  cursor: 'pointer',
} as ViewStyle;
