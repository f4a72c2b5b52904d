import type { KeyboardEvent, MouseEvent } from 'react';
import type { ViewProps } from 'react-native';

/** Lets a screen reader press a view that otherwise only takes gestures. */
export const activation = (onActivate: () => void) =>
  ({
    // A screen reader clicks without a pointer, so the click has a `detail` of 0.
    onClick: ({ detail }: MouseEvent) => detail === 0 && onActivate(),
    // The gesture library already treats these keys as a press, so they must not click as well.
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key === 'Enter' || event.key === ' ') event.preventDefault();
    },
  }) as unknown as ViewProps;
