import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { BlankSentence } from '#/components/sentences/BlankSentence';
import { isInPlace } from '#/components/sentences/in-place';
import { ItemChooseArrange } from '#/components/sentences/ItemChooseArrange';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface Props {
  /** The sentence. Each "_" is a blank. */
  content: string;
  /** The right word for each blank. Needed only with `isChecked`. */
  rightWord?: readonly string[];
  /** The word in each blank, or an empty string. */
  historyReplace: readonly string[];
  /** Called when the learner takes a word out of its blank. */
  onTakeOut: (blank: number) => void;
  /** Shows whether the words are right. They can't be taken out then. */
  isChecked?: boolean;
  /** The style of the words in the blanks. */
  chipStyle?: StyleProp<ViewStyle>;
}

/**
 * A sentence with blanks that the learner fills with words. It doesn't show whether they are right until
 * `isChecked` is set.
 */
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
        isCorrect={isInPlace(word, blank, rightWord)}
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

/** The height of a word in its blank. It is small, so that a long sentence leaves room for the bank. */
const CHIP_HEIGHT = ratioW(40);

const styles = StyleSheet.create({
  // High enough for a filled blank, so that nothing moves when a blank is filled.
  word: { minHeight: CHIP_HEIGHT + ratioW(8) },
  text: {
    ...Fonts.BeVietnamProSemiBold,
    fontSize: ratioW(24),
    lineHeight: ratioW(32),
    color: CommonColors.gray1,
  },
  chip: { height: CHIP_HEIGHT, marginHorizontal: ratioW(2) },
});
