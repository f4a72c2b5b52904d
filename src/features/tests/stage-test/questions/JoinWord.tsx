import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { BlankSentence } from '#/components/sentences/BlankSentence';
import { ItemChooseArrange } from '#/components/sentences/ItemChooseArrange';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface Props {
  /** Each "_" is a blank. */
  content: string;
  /** The right word of each blank, for `isChecked`. */
  rightWord?: readonly string[];
  /** What is in each blank; an empty entry is an empty blank. */
  historyReplace: readonly string[];
  /** The word of a blank is taken out. */
  onTakeOut: (blank: number) => void;
  /** Shows whether the words are right; then they can't be taken out. */
  isChecked?: boolean;
  /** Of the words in the blanks. */
  chipStyle?: StyleProp<ViewStyle>;
}

/** A sentence whose blanks are filled with chips, and that tells nothing until it is asked to. */
export function JoinWord({
  content,
  rightWord = [],
  historyReplace,
  onTakeOut,
  isChecked = false,
  chipStyle,
}: Props) {
  const drawBlank = (blank: number) => {
    const word = historyReplace[blank];
    if (!word) return <Text style={styles.text}>____</Text>;
    return (
      <ItemChooseArrange
        content={word}
        showCorrect={isChecked}
        isCorrect={word === rightWord[blank]}
        disable={isChecked}
        isHideWhenDisable={false}
        containerStyle={[styles.chip, chipStyle]}
        onPress={() => onTakeOut(blank)}
      />
    );
  };
  return (
    <BlankSentence
      content={content}
      drawBlank={drawBlank}
      wordStyle={styles.word}
      textStyle={styles.text}
    />
  );
}

export const fillBlank = (words: readonly string[], blank: number, word: string) =>
  words.map((old, index) => (index === blank ? word : old));

/** Lower than in the bank: a long sentence has to leave room for that. */
const CHIP_HEIGHT = ratioW(40);

const styles = StyleSheet.create({
  // As high as a chip, so that nothing moves when a blank is filled.
  word: { minHeight: CHIP_HEIGHT + ratioW(8) },
  text: {
    ...Fonts.BeVietnamProSemiBold,
    fontSize: ratioW(24),
    lineHeight: ratioW(32),
    color: CommonColors.gray1,
  },
  chip: { height: CHIP_HEIGHT, marginHorizontal: ratioW(2) },
});
