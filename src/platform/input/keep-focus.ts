import type { ViewProps } from 'react-native';

/**
 * Props for a view whose controls are only shown while a text field has the focus. Only browsers need them
 * (see `keep-focus.web.ts`).
 */
export const keepFocus: ViewProps = {};
