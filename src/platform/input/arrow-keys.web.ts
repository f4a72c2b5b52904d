import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';

const KEYS = { vertical: ['ArrowUp', 'ArrowDown'], horizontal: ['ArrowLeft', 'ArrowRight'] };

/**
 * Calls `onMove` when an arrow key is pressed while the focus is inside the view: with -1 for up or left,
 * and 1 for down or right.
 */
export const onArrowKeys = (
  onMove: (by: -1 | 1) => void,
  axis: 'vertical' | 'horizontal' = 'vertical',
) =>
  ({
    onKeyDown(event: KeyboardEvent) {
      const place = KEYS[axis].indexOf(event.key);
      if (place < 0) return;
      event.preventDefault();
      onMove(place === 0 ? -1 : 1);
    },
  }) as unknown as ViewProps;
