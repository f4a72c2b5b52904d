import type { MouseEvent } from 'react';
import type { ViewProps } from 'react-native';

/**
 * Props for a view whose controls are only shown while a text field has the focus. In a browser, pressing a
 * control would take the focus from the field, and the control would be gone before it is pressed. These
 * props keep the focus in the field.
 */
export const keepFocus = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
} as unknown as ViewProps;
