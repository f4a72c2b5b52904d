import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { ratioW } from '#/theme/scale';

import { colors } from './colors';
import { Word } from './Word';

interface Props {
  /** Once the answer has been checked. */
  isRight?: boolean;
  wordStyle?: StyleProp<TextStyle>;
  fontSizeAnswer?: StyleProp<TextStyle>;
}

/** A word as the bank draws it by itself. */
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
    // "I" and "a" are words too, and want a finger's room.
    minWidth: 44,
    paddingHorizontal: ratioW(8),
    borderWidth: 2,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: '#fff',
  },
});
