/*
 * Shows the question, its prefix and one button for each goal, and leaves the choice itself to the
 * parent. A press goes out through `onChoose`, and the highlight comes back in through `chosen`,
 * so nothing is remembered here.
 */
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { GoalOption, ReturnGoal } from '#/features/course/retention/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  returnGoal: ReturnGoal;
  /**
   * This must be an element of `returnGoal.target` itself. While it is undefined, no button is
   * highlighted.
   */
  chosen?: GoalOption;
  /**
   * The index counts from 0, and the buttons stay enabled after a press, so this can be called
   * again for another goal or for the same one.
   */
  onChoose: (goal: GoalOption, index: number) => void;
}

export function GoalChoices({ returnGoal, chosen, onChoose }: Props) {
  // The default covers only a missing list. The texts are then shown without buttons.
  const { question, target_prefix, target = [] } = returnGoal;
  return (
    <>
      <View>
        <Text size={12} weight="medium" style={styles.question}>
          {question}
        </Text>
        <Text size={24} weight="bold" style={styles.prefix}>
          {target_prefix}
        </Text>
      </View>
      {target.map((goal, index) => {
        // Compares by identity, so a copy of a goal with the same text would not be highlighted.
        const isChosen = goal === chosen;
        return (
          <Pressable
            key={index}
            selected={isChosen}
            style={[styles.goal, isChosen && styles.chosen]}
            onPress={() => onChoose(goal, index)}
          >
            <Text weight="semibold" size={16} style={[styles.text, isChosen && styles.chosenText]}>
              {goal.text}
            </Text>
          </Pressable>
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({
  question: {
    lineHeight: ratioW(18),
    textAlign: 'center',
    textTransform: 'uppercase',
    color: CommonColors.jade_green,
  },
  prefix: { lineHeight: ratioW(32), textAlign: 'center', color: CommonColors.text9 },
  goal: {
    width: ratioW(295),
    minHeight: ratioW(52),
    justifyContent: 'center',
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    borderWidth: 1,
    borderColor: '#C8FFE1',
    backgroundColor: '#E5FFF1',
  },
  text: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.jade_green5 },
  chosen: { borderColor: CommonColors.jade_green, backgroundColor: CommonColors.jade_green },
  chosenText: { color: CommonColors.white },
});
