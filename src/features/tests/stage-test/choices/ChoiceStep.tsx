import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { ratioBelow189, ratioW } from '#/theme/scale';
import { shuffle } from '#/utils/lists';

import { ItemButton } from '../parts/ItemButton';
import { QuestionFrame, type QuestionParts } from '../parts/QuestionFrame';
import type { StageTestQuestionProps } from '../question';
import type { ChoiceAnswer, ChoiceQuestion } from '../records';
import { asMark, asSelected } from './answers';
import { ItemChooseAnswer } from './ItemChooseAnswer';

export type ChoiceProps = StageTestQuestionProps<ChoiceQuestion>;

export interface ChoiceSettings extends QuestionParts {
  step: ChoiceProps;
  /** Arranges the answers in two columns. */
  isTwoColumns?: boolean;
  /**
   * Reduces the height of answers in one column. It is always reduced on a short screen, or if there are
   * more than three answers.
   */
  isLow?: boolean;
  /** Left-aligns the answers' texts. */
  isAtStart?: boolean;
  /** Lets the learner deselect their choice by pressing it again. */
  canTakeBack?: boolean;
  /**
   * Marks the learner's choice in the saved list of answers (`is_selected`), and doesn't shuffle the
   * answers. By default, the choice is saved in a field of its own (`selected`).
   */
  isMarked?: boolean;
}

/**
 * A question with several answers, of which the learner chooses one. The right answer isn't revealed until
 * they look back at the finished test.
 */
export function ChoiceStep({
  step,
  isTwoColumns = false,
  isLow = false,
  isAtStart = false,
  canTakeBack = false,
  isMarked = false,
  ...parts
}: ChoiceSettings) {
  const { data, isShowResult = false } = step;
  const [answers] = useState(() => {
    const all = data.answers ?? [];
    return isMarked || isShowResult ? all : shuffle([...all]);
  });
  const [choice, setChoice] = useState<ChoiceAnswer>();
  const choose = (item: ChoiceAnswer) =>
    setChoice((before) => (canTakeBack && item === before ? undefined : item));
  const chosen = choice ?? data.selected;
  const save = isMarked ? asMark : asSelected;
  const isDense = !isTwoColumns && (isLow || ratioBelow189 || answers.length > 3);

  return (
    <QuestionFrame {...parts} step={step} answer={choice && (() => save(answers, choice))}>
      <View
        style={[
          styles.answers,
          isDense && styles.dense,
          isMarked && styles.marked,
          isTwoColumns && styles.columns,
        ]}
      >
        {answers.map((item, place) =>
          isMarked ? (
            <ItemChooseAnswer
              key={place}
              item={item}
              clicked={item.answer === choice?.answer}
              isShowResult={isShowResult}
              onPress={choose}
            />
          ) : (
            <ItemButton
              key={place}
              item={item}
              stateType={shallowEqual(item, chosen) ? 'SELECTED' : 'ACTIVE'}
              isShowResult={isShowResult}
              isLow={isDense}
              isAtStart={isAtStart}
              styleContainer={isTwoColumns && styles.half}
              handleClickItem={choose}
            />
          ),
        )}
      </View>
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({
  answers: { gap: ratioW(16) },
  dense: { gap: ratioW(12) },
  marked: { gap: ratioW(10) },
  // The space between the two columns is what they leave free. With a gap, they would fill the row exactly,
  // and rounding could wrap the second one.
  columns: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 0,
  },
  half: { width: '48%' },
});
