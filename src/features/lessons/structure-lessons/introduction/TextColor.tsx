/*
 * Renders a text with nested texts, one for each piece that `piecesOf` returns, so that
 * highlighted words wrap along with the rest of the line.
 */
import { StyleSheet } from 'react-native';

import { Text, type TextProps } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { piecesOf } from './structure-text';

interface Props extends TextProps {
  text?: string | null;
  highlightStyle?: TextProps['style'];
}

/** A line of an introduction. The pieces between underscores are highlighted. */
export function TextColor({ text, style, highlightStyle, ...props }: Props) {
  // Without text there isn't even an empty line, whose top margin would take up space.
  if (!text) return null;
  // The fixed size comes after the spread props, so callers can't change it. Likewise, a piece's
  // own colour wins over `highlightStyle`.
  return (
    <Text {...props} size={16} style={[styles.line, style]}>
      {piecesOf(text).map(({ text: piece, highlight }, index) => (
        <Text
          key={index}
          style={
            highlight !== undefined && [styles.highlight, highlightStyle, { color: highlight }]
          }
        >
          {piece}
        </Text>
      ))}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: {
    alignSelf: 'center',
    maxWidth: ratioW(311),
    marginTop: ratioW(12),
    lineHeight: ratioW(22),
    color: CommonColors.gray1,
    textAlign: 'center',
  },
  highlight: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(24), lineHeight: ratioW(32) },
});
