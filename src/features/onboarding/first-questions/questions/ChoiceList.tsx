import { StyleSheet } from 'react-native';

import { Spinner } from '#/components/loaders/Spinner';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { OnboardingChoice } from '../records';
import { answerStyles } from './answer-styles';
import { AnswerList } from './AnswerList';

interface Props {
  answers?: readonly Pick<OnboardingChoice, 'answer' | 'submit_answer'>[];
  /** The index of the chosen answer. */
  chosen?: number;
  isLocked?: boolean;
  /** True while the chosen answer is being sent. */
  isBusy?: boolean;
  onChoose: (place: number, code: string) => void;
}

/** A list of answers, of which one can be chosen. */
export const ChoiceList = ({ answers = [], chosen, isLocked, isBusy, onChoose }: Props) => (
  <AnswerList>
    {answers.map(({ answer, submit_answer = '' }, place) => {
      const isChosen = place === chosen;
      return (
        <Pressable
          key={place}
          selected={isChosen}
          disabled={isLocked}
          style={[answerStyles.box, styles.box, isChosen && answerStyles.chosen]}
          onPress={() => onChoose(place, submit_answer)}
        >
          <Text
            size={16}
            weight="semibold"
            style={[answerStyles.label, styles.label, isChosen && styles.chosen]}
          >
            {answer}
          </Text>
          {isChosen && isBusy && <Spinner size={20} color={CommonColors.jade_green} />}
        </Pressable>
      );
    })}
  </AnswerList>
);

const styles = StyleSheet.create({
  box: { justifyContent: 'center', gap: ratioW(12) },
  label: { textAlign: 'center' },
  chosen: { color: CommonColors.jade_green },
});
