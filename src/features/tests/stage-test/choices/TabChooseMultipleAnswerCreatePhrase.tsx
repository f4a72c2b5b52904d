/*
 * Keeps the chosen answers in state as the same objects that the question's record holds. The
 * shuffled list is only for display: a press adds an item to `chosen` or removes it, and saving
 * goes through the unshuffled list and sets `is_selected` on each copy. `QuestionFrame` gets an
 * `answer` function only while three answers are chosen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useShuffled } from '#/hooks/shuffled';
import { ratioW } from '#/theme/scale';

import { QuestionFrame } from '../parts/QuestionFrame';
import { QuestionToast } from '../parts/QuestionToast';
import type { ChoiceAnswer } from '../records';
import type { ChoiceProps } from './ChoiceStep';
import { ItemChooseAnswer } from './ItemChooseAnswer';

const CHOICES = 3;
const HINT_MS = 5000;

/** A question with several answers, of which the learner chooses the three right ones. */
export function TabChooseMultipleAnswerCreatePhrase(step: ChoiceProps) {
  const { data, isShowResult = false } = step;
  const [answers] = useState(() => data.answers ?? []);
  const shown = useShuffled(answers);
  const [chosen, setChosen] = useState<readonly ChoiceAnswer[]>([]);

  const toggle = (item: ChoiceAnswer) =>
    setChosen((before) => {
      if (before.includes(item)) return before.filter((other) => other !== item);
      // With three answers chosen, a press on a fourth returns the same array, so nothing changes
      // until the learner deselects one.
      return before.length < CHOICES ? [...before, item] : before;
    });

  // `every` is also true for an empty list, so this result is right only with three chosen
  // answers. The `answer` prop below ensures that.
  const answer = () => ({
    fields: {
      answers: answers.map((item) => ({ ...item, is_selected: chosen.includes(item) })),
    },
    isRight: chosen.every((item) => item.is_correct),
  });

  return (
    <QuestionFrame
      step={step}
      caption={data.description}
      question={data.question}
      toast={!isShowResult && <QuestionToast text={`Chọn ${CHOICES} đáp án `} duration={HINT_MS} />}
      answer={chosen.length === CHOICES ? answer : undefined}
    >
      <View style={styles.answers}>
        {shown.map((item, place) => (
          <ItemChooseAnswer
            key={place}
            item={item}
            clicked={chosen.includes(item)}
            isShowResult={isShowResult}
            onPress={toggle}
          />
        ))}
      </View>
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({ answers: { gap: ratioW(10) } });
