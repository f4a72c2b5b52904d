import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ChoiceAnswer } from '../records';

export type StateType = 'ACTIVE' | 'SELECTED' | 'CORRECT' | 'INCORRECT' | 'DISABLE';

/** How an answer looks when the learner looks back at the test. */
function resultOf(stateType: StateType, isCorrect?: boolean | null): StateType {
  if (stateType === 'SELECTED') return isCorrect ? 'CORRECT' : 'INCORRECT';
  if (stateType === 'ACTIVE') return isCorrect ? 'CORRECT' : 'DISABLE';
  return stateType;
}

const SPOKEN: Partial<Record<StateType, string>> = { CORRECT: 'đúng', INCORRECT: 'sai' };

interface Props<Item> {
  item: Item;
  /** Called when the answer is pressed. Without it, the answer can't be pressed. */
  handleClickItem?: (item: Item) => void;
  stateType?: StateType;
  isShowResult?: boolean;
  /** Reduces the minimum height, for questions with many or long answers. */
  isLow?: boolean;
  /** Left-aligns the text. */
  isAtStart?: boolean;
  styleContainer?: StyleProp<ViewStyle>;
  styleWrapBody?: StyleProp<ViewStyle>;
}

/** One answer of a question, in a box that grows with its text. */
export function ItemButton<Item extends ChoiceAnswer>({
  item,
  handleClickItem,
  stateType = 'ACTIVE',
  isShowResult = false,
  isLow = false,
  isAtStart = false,
  styleContainer,
  styleWrapBody,
}: Props<Item>) {
  const state = isShowResult ? resultOf(stateType, item.is_correct) : stateType;
  const verdict = SPOKEN[state];

  return (
    <Pressable
      label={verdict ? `${item.answer}: ${verdict}` : item.answer}
      selected={state === 'SELECTED'}
      disabled={!handleClickItem || (state !== 'ACTIVE' && state !== 'SELECTED')}
      style={[
        styles.box,
        isLow && styles.low,
        isAtStart && styles.atStart,
        stylesItem[state],
        styleContainer,
        styleWrapBody,
      ]}
      onPress={() => handleClickItem?.(item)}
    >
      <Text
        size={16}
        weight="semibold"
        style={[styles.text, isAtStart && styles.textAtStart, { color: COLORS[state] }]}
      >
        {item.answer}
      </Text>
    </Pressable>
  );
}

const COLORS: Record<StateType, string> = {
  ACTIVE: CommonColors.gray1,
  SELECTED: CommonColors.blue1,
  CORRECT: CommonColors.green,
  INCORRECT: CommonColors.red3,
  // Still dark enough to read, because the learner may want to read the other answers too.
  DISABLE: CommonColors.gray12,
};

/** The colours of an answer's box in each state. @public */
export const stylesItem = StyleSheet.create({
  ACTIVE: { borderColor: CommonColors.border, backgroundColor: CommonColors.white },
  SELECTED: { borderColor: CommonColors.gray11, backgroundColor: CommonColors.white1 },
  CORRECT: { borderColor: CommonColors.green, backgroundColor: CommonColors.green2 },
  INCORRECT: { borderColor: CommonColors.red3, backgroundColor: CommonColors.red2 },
  DISABLE: { borderColor: CommonColors.gray3, backgroundColor: CommonColors.gray3 },
});

const styles = StyleSheet.create({
  box: {
    minHeight: ratioW(87),
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(12),
    borderWidth: 2,
    borderRadius: ratioW(24),
  },
  low: { minHeight: ratioW(64), borderRadius: ratioW(16) },
  atStart: { alignItems: 'flex-start' },
  text: { lineHeight: ratioW(22), textAlign: 'center' },
  textAtStart: { textAlign: 'left' },
});
