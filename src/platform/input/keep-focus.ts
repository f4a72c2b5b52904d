import type { ViewProps } from 'react-native';

/** Props for a view with the buttons of a text field. Only browsers need them (see `keep-focus.web.ts`). */
export const keepFocus: ViewProps = {};
