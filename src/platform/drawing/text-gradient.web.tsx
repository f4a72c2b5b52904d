import type { ReactElement } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

interface Props {
  image: string;
  style?: StyleProp<TextStyle>;
  draw: (style: StyleProp<TextStyle>) => ReactElement;
}

/** Fills the letters of a text with a gradient. Browsers can clip a background to the text. */
export const TextGradient = ({ image, style, draw }: Props) =>
  draw([
    style,
    { backgroundImage: image, backgroundClip: 'text', color: 'transparent' } as TextStyle,
  ]);
