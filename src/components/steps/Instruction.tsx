import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';

interface Props {
  text?: string | null;
  /** Shown instead of `text`. Unlike `text`, it isn't put in capitals. */
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
}

/** The line at the top of a step that says what to do. */
export function Instruction({ text, children, style }: Props) {
  const line = children ?? text?.toUpperCase();
  return (
    <Text
      // An empty line only takes its space.
      accessibilityRole={line ? 'header' : undefined}
      size={14}
      weight="semibold"
      style={[styles.line, style]}
    >
      {line}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: {
    lineHeight: ratioW(22),
    paddingHorizontal: ratioW(16),
    color: CommonColors.gray4,
    textAlign: 'center',
  },
});
