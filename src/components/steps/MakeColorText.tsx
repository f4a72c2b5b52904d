import { CommonColors } from '#/theme/colors';
import { capitalizeFirstLetter } from '#/utils/texts';

import { Text, type TextProps } from '../Text';
import { paletteLetters, type LetterScores } from './scored-letters';

const PALETTE = {
  weak: '#D83232',
  middle: CommonColors.yellow5,
  good: CommonColors.green4,
  none: CommonColors.shadow3,
};

interface Props extends Omit<TextProps, 'children'> {
  words: readonly LetterScores[];
}

/** The sentence that the learner said, with each letter in the colour of its score. */
export const MakeColorText = ({ words, ...text }: Props) => (
  <Text {...text}>
    {paletteLetters(words, PALETTE).map((run, index) => (
      <Text key={index} style={{ color: run.color }}>
        {index === 0 ? capitalizeFirstLetter(run.text) : run.text}
      </Text>
    ))}
  </Text>
);
