import { scoreColor } from '#/components/score/score-band';
import { paletteLetters } from '#/components/steps/scored-letters';
import { Text, type TextProps } from '#/components/Text';
import { CommonColors } from '#/theme/colors';

import type { Phrase } from '../records';

const PALETTE = {
  weak: '#FF3A30',
  middle: CommonColors.orange,
  good: CommonColors.green7,
  none: CommonColors.shadow3,
};

interface Props extends Omit<TextProps, 'children'> {
  phrase: Phrase;
}

/** The text of a phrase. Once the phrase has been practised, each letter has the colour of its score. */
export function PhraseText({ phrase: { type, sentence_en, score_detail }, ...props }: Props) {
  const isScored = type === 'LEARNED' && score_detail?.length;
  return (
    <Text {...props}>
      {isScored
        ? paletteLetters(score_detail, PALETTE, 100).map(({ text, color }, index) => (
            <Text key={index} style={{ color }}>
              {text}
            </Text>
          ))
        : sentence_en}
    </Text>
  );
}

/** The score of a phrase. Renders nothing if there is none. */
export function PhraseScore({ phrase: { type, score }, ...props }: Props) {
  if (type !== 'LEARNED' || !score) return null;
  return (
    <Text
      {...props}
      style={[props.style, { color: scoreColor(score, PALETTE) }]}
    >{`${score}%`}</Text>
  );
}
