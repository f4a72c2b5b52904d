import { roomAbove } from '#/platform/drawing/room-above';
import { TextGradient } from '#/platform/drawing/text-gradient';
import { ratioW } from '#/theme/scale';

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
  size,
  style,
  ...props
}: Props) {
  const look = [size !== undefined && { fontSize: ratioW(size) }, style];
  return (
    <TextGradient
      image={linearGradient({ colors, locations, angle: useAngle ? angle : undefined })}
      // The gradient fills this room as well. Without it, it would end at the first line.
      style={[look, roomAbove(props.children, look)]}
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
