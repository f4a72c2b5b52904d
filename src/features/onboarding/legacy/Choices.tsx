import { StyleSheet } from 'react-native';

import { Spinner } from '#/components/loaders/Spinner';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';

import { AnswerList } from '../questions/AnswerList';
import { answerStyles } from '../questions/answer-styles';
import type { OnboardingStageAnswer } from '../store/actions';

interface Props {
  answers?: OnboardingStageAnswer[];
  /** Its place among the answers. */
  chosen?: number;
  isLocked?: boolean;
  /** The chosen answer is on its way. */
  isBusy?: boolean;
  onChoose: (place: number, code: string) => void;
}

/** What the events of both questions rely on: exactly three, in their order. */
const ANSWERS = 3;

export const Choices = ({ answers = [], chosen, isLocked, isBusy, onChoose }: Props) => (
  <AnswerList>
    {answers.slice(0, ANSWERS).map(({ answer, submit_answer = '' }, place) => {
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
  box: { justifyContent: 'center', gap: 12 },
  label: { textAlign: 'center' },
  chosen: { color: CommonColors.jade_green },
});
