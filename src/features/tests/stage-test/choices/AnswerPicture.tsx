import { StyleSheet, View } from 'react-native';

import { verdictName, type Verdict } from '#/components/answers/AnswerRow';
import { PictureFace } from '#/components/answers/PictureFace';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ChoiceAnswer } from '../records';

interface Props {
  item: ChoiceAnswer;
  /** The picture's name for screen readers. */
  label: string;
  isPicked?: boolean;
  /** Marks the answer if it is right, or if it is wrong and the learner chose it (`is_selected`). */
  isShowResult?: boolean;
  onPress: (item: ChoiceAnswer) => void;
}

function verdictOn({ is_correct, is_selected }: ChoiceAnswer): Verdict | undefined {
  if (is_correct) return 'right';
  return is_selected ? 'wrong' : undefined;
}

/**
 * One of the pictures that the learner can choose from. The verdict is hidden until they look back at the
 * finished test.
 */
export function AnswerPicture({
  item,
  label,
  isPicked = false,
  isShowResult = false,
  onPress,
}: Props) {
  const verdict = isShowResult ? verdictOn(item) : undefined;
  return (
    <Pressable
      label={verdict ? `${label}: ${verdictName(verdict)}` : label}
      selected={isPicked}
      disabled={isShowResult}
      style={[styles.card, isPicked && styles.picked]}
      onPress={() => onPress(item)}
    >
      <PictureFace uri={item.answer} isFaint={isPicked} verdict={verdict} />
    </Pressable>
  );
}

export const NoPicture = () => <View style={styles.card} />;

const styles = StyleSheet.create({
  card: {
    width: ratioW(158.5),
    height: ratioW(107),
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: CommonColors.transparent,
    borderRadius: ratioW(16),
    // Visible when there is no picture, or when it can't be loaded.
    backgroundColor: CommonColors.gray3,
  },
  picked: { borderColor: CommonColors.peri },
});
