import type { MouseEvent, PointerEvent } from 'react';
import type { ViewProps, ViewStyle } from 'react-native';

/** Tells a key of touches and clicks down and up. */
export const keyTouch = (onDown: () => void, onUp: () => void) =>
  ({
    onPointerDown: ({ button }: PointerEvent) => button === 0 && onDown(),
    onPointerUp: onUp,
    onPointerCancel: onUp,
    onPointerLeave: onUp,
    // The page's focus stays where it is.
    onMouseDown: (event: MouseEvent) => event.preventDefault(),
    // A click without a pointer comes from a screen reader.
    onClick: ({ detail }: MouseEvent) => {
      if (detail > 0) return;
      onDown();
      onUp();
    },
  }) as unknown as ViewProps;

/** Two quick taps are two letters, not a zoom. */
export const keyTouchStyle = {
  touchAction: 'none',
  userSelect: 'none',
  cursor: 'pointer',
} as ViewStyle;
