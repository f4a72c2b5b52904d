import { CommonSize } from '#/theme/sizes';

import { Text, type TextProps } from '../Text';
import { scoredLetters, type LetterScores } from './scored-letters';

interface Props extends Omit<TextProps, 'children'> {
  letters?: readonly LetterScores[];
  /** Whether the result is outdated. All letters are grey then. */
  isDisable?: boolean;
  /** Colours only the letters whose sound is one of `showScoreWord`. */
  isIPA?: boolean;
  showScoreWord?: readonly string[];
  isZeroRed?: boolean;
  isFullWidth?: boolean;
}

/** What the learner said, with each letter in the colour of its pronunciation score. */
export function GlobalLookup({
  letters,
  isDisable,
  isIPA,
  showScoreWord,
  isZeroRed,
  isFullWidth = true,
  style,
  ...props
}: Props) {
  if (!letters?.length) return null;
  const runs = scoredLetters(letters, { isDisable, isIPA, sounds: showScoreWord, isZeroRed });
  return (
    <Text {...props} style={[centred, isFullWidth && wide, style]}>
      {runs.map(({ text, color }, index) => (
        <Text key={index} style={{ color }}>
          {text}
        </Text>
      ))}
    </Text>
  );
}

const centred = { textAlign: 'center' } as const;
const wide = { width: CommonSize.srcWidth * 0.8 };
