/*
 * Draws the answers to a question as buttons and reports the first one that is pressed. The choice
 * is held twice: a ref closes the question at once, and the state redraws the answers, marking the
 * chosen one and disabling them all. Neither is reset, so another question needs a new instance of
 * the component.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { playAudio } from '#/media/global-audio';
import type { OnboardingChoice } from '#/store/app-requests/onboarding';
import { CommonColors } from '#/theme/colors';

import { AnswerList } from './AnswerList';
import { answerStyles } from './answer-styles';

interface Props {
  data: readonly OnboardingChoice[];
  /** Once, with the code of the chosen answer. */
  onNext?: (code: string) => void;
}

/** One answer is chosen, and the question is over. */
export function QuestionItem({ data, onNext }: Props) {
  // The index of the chosen answer. Compare it with undefined and don't test its truth, because
  // the first answer has index 0.
  const [chosen, setChosen] = useState<number>();
  // A second press may come before the next draw.
  const isOpen = useRef(true);

  // An answer whose code is undefined is reported as an empty string.
  const choose = (index: number, code = '') => {
    if (!isOpen.current) return;
    // Closed before `onNext` runs, so nothing that the callback sets off can choose a second time.
    isOpen.current = false;
    setChosen(index);
    onNext?.(code);
    playAudio(Sounds.next_audio);
  };

  // Answers are told apart by index, so two with the same text still work. Their order must not
  // change while the question is shown, or the mark would move to another answer.
  return (
    <AnswerList>
      {data.map(({ answer, submit_answer }, index) => (
        <Pressable
          key={index}
          selected={index === chosen}
          disabled={chosen !== undefined}
          style={[answerStyles.box, styles.box, index === chosen && answerStyles.chosen]}
          onPress={() => choose(index, submit_answer)}
        >
          <Text
            size={16}
            weight="semibold"
            style={[answerStyles.label, styles.label, index === chosen && styles.chosenLabel]}
          >
            {answer}
          </Text>
        </Pressable>
      ))}
    </AnswerList>
  );
}

const styles = StyleSheet.create({
  box: { justifyContent: 'center' },
  label: { textAlign: 'center' },
  chosenLabel: { color: CommonColors.jade_green },
});
