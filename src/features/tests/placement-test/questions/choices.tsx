import { StyleSheet } from 'react-native';

import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import { ChoiceStep, type ChoiceSettings } from '#/features/tests/stage-test/choices/ChoiceStep';
import { CommonColors } from '#/theme/colors';

import type { LevelTestTabProps } from '../records';
import { useClip } from './use-clip';
import { isRightChoice, isUnderstood } from './verdicts';
import { wayOn } from './way-on';

interface Props extends Omit<ChoiceSettings, 'step'> {
  test: LevelTestTabProps;
  isRight?: typeof isRightChoice;
}

/** A question with several answers, of which the learner chooses one. */
function Choice({ test, isRight = isRightChoice, ...settings }: Props) {
  const { question_id, description, question, answer_obfuscate = [] } = test.data;
  const answers = answer_obfuscate.map((answer) => ({
    answer,
    is_correct: isRight(test.data, answer),
  }));
  return (
    <ChoiceStep
      caption={description}
      question={question}
      {...settings}
      step={{ ...wayOn(test), data: { question_id, answers } }}
    />
  );
}

export const Knowledge3 = (test: LevelTestTabProps) => <Choice test={test} />;

export const Knowledge4 = (test: LevelTestTabProps) => (
  <Choice
    test={test}
    isAtStart={test.isAdvance}
    caption={<Negation text={test.data.description} />}
  />
);

export const Listen2 = (test: LevelTestTabProps) => (
  <Choice
    {...useClip(test.data.audio)}
    test={test}
    isAtStart={test.isAdvance}
    canTakeBack
    isRight={isUnderstood}
  />
);

/** The instruction in capitals, with each "KHÔNG" ("not") in another colour so that nobody overlooks it. */
const Negation = ({ text = '' }) => (
  <Instruction>
    {text
      .trim()
      .normalize()
      .toUpperCase()
      .split(/(KHÔNG)/)
      .map((piece, place) => (
        <Text key={place} style={place % 2 === 1 && styles.not}>
          {piece}
        </Text>
      ))}
  </Instruction>
);

const styles = StyleSheet.create({ not: { color: CommonColors.orange4 } });
