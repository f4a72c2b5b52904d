import type { MouseEvent } from 'react';
import type { ViewProps } from 'react-native';

/**
 * Props for a view with the buttons of a text field. They keep the focus in the field when a button is
 * pressed. Otherwise, a button that is only shown while the field has the focus would be gone before it is
 * pressed.
 */
export const keepFocus = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
} as unknown as ViewProps;
