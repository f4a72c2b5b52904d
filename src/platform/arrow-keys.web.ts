import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';

/** Tells of the keys up (-1) and down (1) while the focus is inside the view. */
export const onArrowKeys = (onMove: (by: -1 | 1) => void) =>
  ({
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== 'ArrowUp' && event.key !== 'ArrowDown') return;
      event.preventDefault();
      onMove(event.key === 'ArrowUp' ? -1 : 1);
    },
  }) as unknown as ViewProps;
