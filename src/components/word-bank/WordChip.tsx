import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { ratioW } from '#/theme/scale';

import { colors } from './colors';
import { Word } from './Word';

interface Props {
  /** Whether the word is in its right position. Absent until the answer has been checked. */
  isRight?: boolean;
  wordStyle?: StyleProp<TextStyle>;
  fontSizeAnswer?: StyleProp<TextStyle>;
}

/** The usual look of a word in a word bank. */
export function WordChip({ isRight, wordStyle, fontSizeAnswer }: Props) {
  const result = isRight === undefined ? undefined : colors[isRight ? 'right' : 'wrong'];
  return (
    <Word
      containerStyle={[
        styles.chip,
        result && {
          borderColor: result.border,
          backgroundColor: result.background,
          boxShadow: `0 2px 4px ${result.shadow}`,
        },
      ]}
      textStyle={[wordStyle, result && { color: result.text }, fontSizeAnswer]}
    />
  );
}

const styles = StyleSheet.create({
  chip: {
    // Wide enough for a finger, even if the word is only "I" or "a".
    minWidth: 44,
    paddingHorizontal: ratioW(8),
    borderWidth: 2,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: '#fff',
  },
});
