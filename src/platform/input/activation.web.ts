import type { KeyboardEvent, MouseEvent } from 'react';
import type { ViewProps } from 'react-native';

/** Lets a screen reader press a view that otherwise only takes gestures. */
export const activation = (onActivate: () => void) =>
  ({
    // A screen reader clicks without a pointer.
    onClick: ({ detail }: MouseEvent) => detail === 0 && onActivate(),
    // These keys already count as gestures, so they must not click as well.
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key === 'Enter' || event.key === ' ') event.preventDefault();
    },
  }) as unknown as ViewProps;
