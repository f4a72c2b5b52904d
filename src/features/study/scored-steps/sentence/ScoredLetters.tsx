import { scoreColor, type ScorePalette } from '#/components/score/score-band';
import { Text, type TextProps } from '#/components/Text';
import { capitalizeFirstLetter } from '#/utils/texts';

import type { LetterGroup } from '../take/word-record';

interface Props extends Omit<TextProps, 'children'> {
  letters?: LetterGroup[];
  palette: ScorePalette;
  /** Writes the first letter as a capital, for a word that begins a sentence. */
  isCapital?: boolean;
}

/** A word in which each group of letters has the colour of its score. */
export const ScoredLetters = ({ letters = [], palette, isCapital = false, ...text }: Props) => (
  <Text {...text}>
    {letters.map(({ letter, score }, index) => (
      <Text key={index} style={{ color: scoreColor(score && score * 100, palette) }}>
        {isCapital && index === 0 ? capitalizeFirstLetter(letter) : letter}
      </Text>
    ))}
  </Text>
);
