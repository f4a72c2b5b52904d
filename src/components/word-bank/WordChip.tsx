import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { ratioW } from '#/theme/scale';

import { colors } from './colors';
import { Word, WordContext } from './Word';

interface Props {
  text: string;
  wordHeight: number;
  wordGap: number;
  /** Once the answer has been checked. */
  isRight?: boolean;
  wordStyle?: StyleProp<TextStyle>;
  fontSizeAnswer?: StyleProp<TextStyle>;
}

/** A word as the bank draws it. */
export function WordChip({ text, wordHeight, wordGap, isRight, wordStyle, fontSizeAnswer }: Props) {
  const result = isRight === undefined ? undefined : colors[isRight ? 'right' : 'wrong'];
  return (
    <WordContext value={{ text, wordHeight, wordGap }}>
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
    </WordContext>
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
