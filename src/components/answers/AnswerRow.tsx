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
  /** Gives the text the dark blue of the question, instead of grey. */
  isBlue?: boolean;
  onPress: () => void;
}

/** One answer of a question, in a row of full width. The lesson step judges the answer, not the row. */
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
