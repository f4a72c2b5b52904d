import { View, type ViewProps } from 'react-native';

import { gradientStyle } from '#/platform/drawing/gradient';

export interface GradientColors {
  colors: readonly string[];
  /** The position of each colour, from 0 to 1. The colours are evenly spread by default. */
  locations?: readonly number[];
  /** The direction in degrees: 0 is up, and angles grow clockwise. From left to right by default. */
  angle?: number;
}

export function linearGradient({ colors, locations, angle = 90 }: GradientColors) {
  const stops = colors.map((color, index) => {
    const location = locations?.[index];
    return location === undefined ? color : `${color} ${location * 100}%`;
  });
  return `linear-gradient(${angle}deg, ${stops.join(', ')})`;
}

/** A view filled with a linear gradient. */
export function Gradient({
  colors,
  locations,
  angle,
  style,
  ...props
}: ViewProps & GradientColors) {
  const fill = gradientStyle(linearGradient({ colors, locations, angle }));
  return <View {...props} style={[fill, style]} />;
}
