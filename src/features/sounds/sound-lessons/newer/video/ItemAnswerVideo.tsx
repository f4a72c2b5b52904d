/*
 * Draws one answer to a question in the video, and works out from the choice whether to mark it as
 * right, wrong or neither. It keeps no state: a press goes to the parent, which returns the
 * outcome in `isChosen` and `disable`.
 */
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { SoundAnswer } from '#/features/sounds/pronunciation/newer-course';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  data: SoundAnswer;
  isChosen: boolean;
  /**
   * Whether the learner has chosen an answer. The right answer is then highlighted, and the choice can't be
   * changed.
   */
  disable: boolean;
  onPress: () => void;
}

export function ItemAnswerVideo({ data, isChosen, disable, onPress }: Props) {
  // Needs `disable`, so that nothing is given away before the learner has chosen. An answer
  // without the flag counts as wrong.
  const isRight = disable && data.is_right_answer === true;
  // If A is right and the learner picks B, A turns green, B turns red and C stays plain.
  const isWrong = isChosen && !isRight;
  // Puts the outcome into the label, since a screen reader doesn't convey the colour of a border.
  const verdict = isRight ? ': đúng' : isWrong ? ': sai' : '';

  return (
    <Pressable
      label={`${data.text ?? ''}${verdict}`}
      disabled={disable}
      activeOpacity={0.7}
      style={[styles.answer, isRight && styles.right, isWrong && styles.wrong]}
      onPress={onPress}
    >
      <Text size={16} weight="semibold" style={styles.text}>
        {data.text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  answer: {
    minHeight: ratioW(48),
    justifyContent: 'center',
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
    borderWidth: 2,
    borderColor: CommonColors.white_02,
    borderRadius: ratioW(16),
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  right: { borderColor: CommonColors.green },
  wrong: { borderColor: CommonColors.red3 },
  text: { textAlign: 'center', color: CommonColors.white },
});
