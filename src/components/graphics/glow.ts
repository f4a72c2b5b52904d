import type { TextStyle } from 'react-native';

const RADIUS = 12;

/**
 * A style that makes a text glow. Phones draw the glow only within the text's own bounds, so it needs a
 * padding. Android still cuts it off at the left and right, because it draws no text into the padding there.
 */
export const glow = (color: string): TextStyle => ({
  textShadowColor: color,
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: RADIUS,
  padding: RADIUS,
  margin: -RADIUS,
});
