import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { answerOf, nextText, type GivenAnswer, type StageTestQuestionProps } from '../question';
import type { TestQuestion } from '../records';
import { ButtonNextPrevent } from './ButtonNextPrevent';

interface Props<Question> {
  step: StageTestQuestionProps<Question>;
  /** Returns the learner's answer when they submit it. Absent while there is nothing to submit. */
  answer?: () => GivenAnswer<Question>;
  style?: StyleProp<ViewStyle>;
}

/** The buttons below a question: one that submits the answer, or two that lead through an answered test. */
export function QuestionFooter<Question extends Pick<TestQuestion, 'question_id'>>({
  step: { data, isShowResult, isFinish, saveData, onNextQuestion, onBackQuestion },
  answer,
  style,
}: Props<Question>) {
  function handOver() {
    if (!answer) return;
    void saveData(answerOf(data, answer()));
    onNextQuestion();
  }

  return (
    <View style={[styles.footer, style]}>
      {isShowResult ? (
        <ButtonNextPrevent
          handleNext={onNextQuestion}
          handleBack={onBackQuestion}
          textNext={nextText(isFinish)}
        />
      ) : (
        <GlobalButton
          isLinear
          text={nextText(isFinish)}
          disabled={!answer}
          bgDisable={CommonColors.white2}
          disabledColor={CommonColors.B_W}
          containerStyle={styles.button}
          onPress={handOver}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', paddingHorizontal: ratioW(24), paddingVertical: ratioW(16) },
  // Keeps the button opaque when it is disabled.
  button: { alignSelf: 'stretch', width: '100%', opacity: 1 },
});
