import { createContext, use } from 'react';
// The one place that draws with the toolkit's own text.
// oxlint-disable-next-line no-restricted-imports
import { StyleSheet, Text as ToolkitText, type TextProps } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';

export type { TextProps };

const InsideText = createContext(false);

/**
 * Every text of the app. Sizes are part of the design, so the system's font size changes nothing.
 * A text inside a text takes what its style doesn't set from the one around it.
 */
export function Text({ style, ...props }: TextProps) {
  const isInside = use(InsideText);
  return (
    <InsideText value>
      <ToolkitText
        allowFontScaling={false}
        {...props}
        style={isInside ? style : [styles.text, style]}
      />
    </InsideText>
  );
}

const styles = StyleSheet.create({
  text: { ...Fonts.BeVietnamProRegular, color: CommonColors.blue1 },
});
