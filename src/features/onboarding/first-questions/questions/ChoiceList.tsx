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
  /** Its place among the answers. */
  chosen?: number;
  isLocked?: boolean;
  /** The chosen answer is on its way. */
  isBusy?: boolean;
  onChoose: (place: number, code: string) => void;
}

/** Answers of which one is chosen. */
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
