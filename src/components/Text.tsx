// The one place that draws with the toolkit's own text.
// oxlint-disable-next-line no-restricted-imports
import { StyleSheet, Text as ToolkitText, type TextProps } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';

export type { TextProps };

/** Every text of the app. Sizes are part of the design, so the system's font size changes nothing. */
export function Text({ style, ...props }: TextProps) {
  return <ToolkitText allowFontScaling={false} {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  text: { ...Fonts.BeVietnamProRegular, color: CommonColors.blue1 },
});
