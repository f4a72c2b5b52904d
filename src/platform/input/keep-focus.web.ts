import type { MouseEvent } from 'react';
import type { ViewProps } from 'react-native';

/**
 * In browsers the press itself takes the focus from the field. Controls that go with it would be
 * gone before they are pressed, so the focus stays where it is until they say otherwise.
 */
export const keepFocus = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
} as unknown as ViewProps;
