import { StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';
import { plainText } from '#/utils/texts';

import { HiddenWords, type FillerProps, type SentenceProps } from './HiddenWords';

/** The blank's length shows how many letters the word has. */
const Filler = ({ word, style }: FillerProps) => (
  <Text weight="bold" style={[style, styles.spaced]}>
    {'_'.repeat(plainText(word).length)}
  </Text>
);

/** The sentence in the learner's bubble of a chat. It may have several lines. */
export const TextDisplayQNA = (
  sentence: SentenceProps & { specialWordsObject?: Record<number, boolean> },
) => <HiddenWords {...sentence} Filler={Filler} blankMargin={ratioW(6)} />;

const styles = StyleSheet.create({ spaced: { letterSpacing: 3 } });
