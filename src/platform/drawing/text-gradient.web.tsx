import type { ReactElement } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

interface Props {
  image: string;
  style?: StyleProp<TextStyle>;
  draw: (style: StyleProp<TextStyle>) => ReactElement;
}

/** The browser cuts a background to the shape of the glyphs by itself. */
export const TextGradient = ({ image, style, draw }: Props) =>
  draw([
    style,
    { backgroundImage: image, backgroundClip: 'text', color: 'transparent' } as TextStyle,
  ]);
