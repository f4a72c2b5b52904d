/*
 * Shows a question that is judged in two steps: the learner chooses an answer, then confirms it.
 * The first press on the lower button reveals the result, and the next one moves on to a new
 * question. Below it, a disabled answer counts the presses that come too early.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { GlobalButtonChoose } from './GlobalButtonChoose';

const QUESTIONS = [
  {
    question: 'Excuse me, is this seat taken?',
    right: "No, it isn't. Please sit down.",
    wrong: 'Yes, I took the bus.',
  },
  {
    question: 'How long does it take to get to the airport?',
    right: 'About forty minutes by taxi, but allow an hour if you leave after five.',
    wrong: "It's two hundred kilometres long.",
  },
];

export default function GlobalButtonChooseDemo() {
  const [turn, setTurn] = useState(0);
  // The key differs on each turn, so choice, reveal and early count start afresh even when turn 2
  // shows the first question again (2 % 2 = 0). The divisor has to match the length of
  // `QUESTIONS`.
  return <Question key={turn} {...QUESTIONS[turn % 2]!} onNext={() => setTurn(turn + 1)} />;
}

interface Props {
  question: string;
  right: string;
  wrong: string;
  onNext: () => void;
}

function Question({ question, right, wrong, onNext }: Props) {
  // Holds the text of the answer, because `GlobalButtonChoose` passes its title to `onPress`. The
  // two answers of a question must therefore differ.
  const [choice, setChoice] = useState<string>();
  const [isRevealed, setRevealed] = useState(false);
  const [early, setEarly] = useState(0);
  return (
    <>
      <Text size={20} weight="semibold" style={styles.question}>
        {question}
      </Text>
      {[wrong, right].map((answer) => (
        <GlobalButtonChoose
          key={answer}
          title={answer}
          isCorrect={answer === right}
          isSelected={answer === choice}
          showRightAnswer={isRevealed}
          onPress={setChoice}
        />
      ))}
      <GlobalButton
        isLinear
        text={isRevealed ? 'Câu tiếp theo' : 'Kiểm tra'}
        disabled={!choice}
        containerStyle={styles.check}
        onPress={isRevealed ? onNext : () => setRevealed(true)}
      />

      <Text>Phải nghe xong mới được chọn (đã bấm sớm {early} lần)</Text>
      <GlobalButtonChoose title={right} isDisable onPressDisable={() => setEarly(early + 1)} />
    </>
  );
}

const styles = StyleSheet.create({
  question: { textAlign: 'center' },
  check: { alignSelf: 'center', marginVertical: ratioW(20) },
});
