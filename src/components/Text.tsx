import { createContext, use } from 'react';

// The one place that draws with the toolkit's own text.
// oxlint-disable-next-line no-restricted-imports
import { StyleSheet, Text as ToolkitText, type TextProps as ToolkitProps } from 'react-native';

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
  /** In design units: it grows with the window's width, as `ratioW` does. */
  size?: number;
  weight?: keyof typeof WEIGHTS;
}

const InsideText = createContext(false);

/**
 * Every text of the app. Sizes are part of the design, so the system's font size changes nothing.
 * A text inside a text takes what it doesn't set from the one around it. `style` wins over `size`
 * and `weight`, so that a widget's caller can change both.
 */
export function Text({ size, weight, style, ...props }: TextProps) {
  const isInside = use(InsideText);
  return (
    <InsideText value>
      <ToolkitText
        allowFontScaling={false}
        {...props}
        style={[
          !isInside && styles.text,
          weight && WEIGHTS[weight],
          size !== undefined && { fontSize: ratioW(size) },
          style,
        ]}
      />
    </InsideText>
  );
}

const styles = StyleSheet.create({
  text: { ...Fonts.BeVietnamProRegular, color: CommonColors.blue1 },
});
