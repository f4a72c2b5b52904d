import { useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { Text, type TextProps } from '#/components/Text';
import { Fonts } from '#/theme/fonts';

interface Props extends TextProps {
  /** The text. What is between two underscores is marked. */
  data?: string;
  highlightStyle?: StyleProp<TextStyle>;
}

/** A text with marked phrases. While `data` is empty, the previous text stays. */
export function HighLightText({ data, highlightStyle, style = styles.row, ...props }: Props) {
  const [shown, setShown] = useState(data ?? '');
  if (data && data !== shown) setShown(data);

  const pieces = shown.split('_');
  const isMarked = (index: number) => pieces.length > 2 && index % 2 === 1;
  return (
    <Text {...props} style={style}>
      {pieces.map((piece, index) => (
        <Text key={index} style={isMarked(index) && [Fonts.BeVietnamProSemiBold, highlightStyle]}>
          {piece}
        </Text>
      ))}
    </Text>
  );
}

const styles = StyleSheet.create({ row: { flex: 1 } });
