import { View, type ViewProps } from 'react-native';

import { gradientStyle } from '#/platform/drawing/gradient';

export interface GradientColors {
  colors: readonly string[];
  /** Where each colour stands, from 0 to 1; evenly spread when absent. */
  locations?: readonly number[];
  /** In degrees: 0 points up, angles turn clockwise. Left to right when absent. */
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
