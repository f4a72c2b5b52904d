import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

/** Adds nothing, because browsers also draw what is higher than a text's first line. */
export const roomAbove: (
  text: ReactNode,
  style: StyleProp<TextStyle>,
) => TextStyle | undefined = () => undefined;
