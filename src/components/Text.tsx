import { createContext, use } from 'react';

// Outside `src/platform`, only this file may import React Native's own `Text`.
// oxlint-disable-next-line no-restricted-imports
import { StyleSheet, Text as ToolkitText, type TextProps as ToolkitProps } from 'react-native';

import { roomAbove } from '#/platform/drawing/room-above';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

const WEIGHTS = {
  light: Fonts.BeVietnamProLight,
  regular: Fonts.BeVietnamProRegular,
  medium: Fonts.BeVietnamProMedium,
  semibold: Fonts.BeVietnamProSemiBold,
  bold: Fonts.BeVietnamProBold,
};

export interface TextProps extends ToolkitProps {
  /** The font size in design units. It scales with the width of the screen, like `ratioW`. */
  size?: number;
  weight?: keyof typeof WEIGHTS;
}

const InsideText = createContext(false);

/**
 * The app's text component. Sizes are part of the design, so the system's font size has no effect. A text
 * inside another text inherits the styles that it doesn't set. `style` overrides `size` and `weight`, so a
 * widget can use these for its defaults and pass on its caller's `style`.
 */
export function Text({ size, weight, style, ...props }: TextProps) {
  const isInside = use(InsideText);
  const look = [
    !isInside && styles.text,
    weight && WEIGHTS[weight],
    size !== undefined && { fontSize: ratioW(size) },
    style,
  ];
  return (
    <InsideText value>
      <ToolkitText
        allowFontScaling={false}
        {...props}
        style={[look, !isInside && roomAbove(props.children, look)]}
      />
    </InsideText>
  );
}

const styles = StyleSheet.create({
  text: { ...Fonts.BeVietnamProRegular, color: CommonColors.blue1 },
});
