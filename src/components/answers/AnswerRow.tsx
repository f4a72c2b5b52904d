import { StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';

export type Verdict = 'right' | 'wrong';

export const verdictName = (verdict: Verdict) => (verdict === 'right' ? 'đúng' : 'sai');

interface Props {
  text?: string;
  /** Marks the answer as right or wrong. It then takes no more presses. */
  verdict?: Verdict;
  isDisabled?: boolean;
  /**
   * Darkens the text: dark blue instead of grey before the answer is judged, and a deeper red if it's wrong.
   */
  isBlue?: boolean;
  onPress: () => void;
}

/**
 * A full-width row with one answer of a question. It doesn't judge a press: the caller does, and sets
 * `verdict`.
 */
export function AnswerRow({
  text = '',
  verdict,
  isDisabled = false,
  isBlue = false,
  onPress,
}: Props) {
  const { color, blue = color, ...box } = LOOKS[verdict ?? 'open'];
  return (
    <Pressable
      label={verdict && `${text}: ${verdictName(verdict)}`}
      disabled={isDisabled || !!verdict}
      style={[styles.row, box]}
      onPress={onPress}
    >
      <Text size={16} weight="semibold" style={[styles.text, { color: isBlue ? blue : color }]}>
        {text}
      </Text>
    </Pressable>
  );
}

interface Look {
  backgroundColor: string;
  borderColor: string;
  color: string;
  blue?: string;
}

const LOOKS: Record<Verdict | 'open', Look> = {
  open: {
    backgroundColor: CommonColors.white,
    borderColor: CommonColors.border,
    color: CommonColors.gray1,
    blue: CommonColors.blue1,
  },
  right: { backgroundColor: '#E9FAF6', borderColor: '#E9FAF6', color: CommonColors.green },
  wrong: {
    backgroundColor: '#FEEFEC',
    borderColor: '#FEEFEC',
    color: CommonColors.red1,
    blue: '#D83232',
  },
};

const styles = StyleSheet.create({
  row: {
    // A minimum, so that a long answer isn't cut off.
    minHeight: ratioH(68),
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: ratioW(10),
    paddingHorizontal: ratioW(16),
    borderWidth: 2,
    borderRadius: ratioW(16),
  },
  text: { textAlign: 'center' },
});
