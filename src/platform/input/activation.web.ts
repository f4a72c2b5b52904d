import type { KeyboardEvent, MouseEvent } from 'react';
import type { ViewProps } from 'react-native';

/** Lets a screen reader press a view that otherwise takes gestures only. */
export const activation = (onActivate: () => void) =>
  ({
    // Its clicks come without a pointer.
    onClick: ({ detail }: MouseEvent) => detail === 0 && onActivate(),
    // Keys are gestures already, and must not click as well.
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key === 'Enter' || event.key === ' ') event.preventDefault();
    },
  }) as unknown as ViewProps;
