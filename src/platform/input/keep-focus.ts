import type { ViewProps } from 'react-native';

/** For a view with controls that live only while a text field is in use: see the browser's twin. */
export const keepFocus: ViewProps = {};
