/*
 * Lays a sentence out as a wrapping row with one view for each word that `splitBlanks` returns.
 * Strings in a word become text, while numbers are handed to `drawBlank`, so the caller decides
 * how a blank looks and what it holds.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Text } from '#/components/Text';

import { splitBlanks } from './split-blanks';

interface Props {
  /** The sentence. Each underscore is a blank. */
  content: string;
  /**
   * Gets the number that `splitBlanks` put in the blank's place. `GlobalJoinWord` uses it as an
   * index into its list of words.
   */
  drawBlank: (blank: number) => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  wordStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A sentence with blanks, which wraps between its words. */
export function BlankSentence({ content, drawBlank, containerStyle, wordStyle, textStyle }: Props) {
  // Only the outer view wraps, so a blank stays on the same line as the letters that share its
  // word.
  return (
    <View style={[styles.sentence, containerStyle]}>
      {splitBlanks(content).map((word, index) => (
        <View key={index} style={[styles.word, wordStyle]}>
          {word.map((piece, position) =>
            typeof piece === 'number' ? (
              <Fragment key={position}>{drawBlank(piece)}</Fragment>
            ) : (
              <Text key={position} style={textStyle}>
                {piece}
              </Text>
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sentence: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    maxWidth: '85%',
  },
  word: { flexDirection: 'row', alignItems: 'center' },
});
