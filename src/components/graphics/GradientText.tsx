import { TextGradient } from '#/platform/drawing/text-gradient';

import { Text, type TextProps } from '../Text';
import { linearGradient, type GradientColors } from './Gradient';

interface Props extends TextProps, GradientColors {
  /** Whether the gradient follows `angle`. Otherwise it goes from left to right. */
  useAngle?: boolean;
}

/** A text whose glyphs are filled with a linear gradient. */
export function GradientText({
  colors,
  locations,
  useAngle = false,
  angle,
  style,
  ...props
}: Props) {
  return (
    <TextGradient
      image={linearGradient({ colors, locations, angle: useAngle ? angle : undefined })}
      style={style}
      draw={(drawn) => (
        <Text
          suppressHighlighting
          accessibilityRole={props.onPress && 'button'}
          {...props}
          style={drawn}
        />
      )}
    />
  );
}
