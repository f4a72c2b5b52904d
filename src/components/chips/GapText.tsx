import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { answerText } from '#/utils/answers';
import { cutOut } from '#/utils/cut-out';
import { plainPiece } from '#/utils/texts';

import type { Filling } from './filling';

/**
 * Splits a sentence into the text before its gap, the gap, and the text after it. The gap goes from the
 * first underscore to the last. A sentence without underscores gets a gap at its end.
 */
function splitSentence(content: string, right: string) {
  const start = content.indexOf('_');
  if (start < 0) return [content && `${content} `, '_'.repeat(right.length), ''] as const;
  const end = content.lastIndexOf('_') + 1;
  return [content.slice(0, start), content.slice(start, end), content.slice(end)] as const;
}

/** What follows the learner's letters in the gap: underscores, or the rest of the answer as a hint. */
function openPart({ pieces, isWhole, isHinted }: Filling, gap: string, right: string) {
  if (isWhole) return '';
  const filled = plainPiece(pieces.join('')).length;
  if (isHinted) return cutOut(right, filled, Infinity)[1].trimEnd();
  return filled === 0 ? gap : '_'.repeat(Math.max(0, answerText(right).length - filled));
}

interface Props {
  content?: string;
  right?: string;
  filling: Filling;
  /** The colour of the letters in the gap until they are judged. */
  textColor?: string;
  containerStyle?: StyleProp<TextStyle>;
}

/** A sentence with one gap, and what the learner has put into it. */
export function GapText({
  content = '',
  right = '',
  filling,
  textColor = CommonColors.jade_green2,
  containerStyle,
}: Props) {
  const [before, gap, after] = splitSentence(content, right);
  const { verdict, isRevealed } = filling;
  const color = isRevealed || verdict === 'right' ? CommonColors.green : CommonColors.red3;

  return (
    <Text size={24} weight="semibold" style={[styles.sentence, containerStyle]}>
      {before}
      <Text style={{ color: isRevealed || verdict ? color : textColor }}>
        {isRevealed ? right : filling.pieces.join('')}
      </Text>
      <Text style={styles.open}>{isRevealed ? '' : openPart(filling, gap, right)}</Text>
      {after}
    </Text>
  );
}

const styles = StyleSheet.create({
  sentence: {
    lineHeight: ratioW(30),
    color: CommonColors.gray1,
    textAlign: 'center',
    alignSelf: 'center',
    maxWidth: ratioW(326),
  },
  open: { color: CommonColors.B_W },
});
