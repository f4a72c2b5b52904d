import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { countUp, resetCount } from '#/components/steps/counters';
import { praise, tryAgain } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { StepFrame } from '#/components/steps/StepFrame';
import { SentenceBank, withRemoveKey } from '#/components/word-bank/SentenceBank';
import { useShuffled } from '#/hooks/shuffled';
import { ratioW } from '#/theme/scale';

import type { ArrangeStep, StructStepProps } from '../step';
import { DrillToast, useDrillToast } from './DrillToast';
import { HEAD_ROOM, Question } from './Question';

export type TabArrangeStructProps = Omit<StructStepProps<ArrangeStep>, 'onNext'> & {
  handleNext?: () => void;
};

const FADE_IN = 700;

/**
 * A Vietnamese sentence to translate by arranging English words. The learner can try as often as they need.
 */
export function TabArrangeStruct({ data: step, handleNext, totalCorrect }: TabArrangeStructProps) {
  const data = step?.data;
  const words = useShuffled(data?.answers);
  const [toast, say] = useDrillToast();
  const { leave, fading } = useStepExit(handleNext, { fadeIn: FADE_IN });
  const wasWrong = useRef(false);

  function showToast(isRight: boolean) {
    if (!isRight) wasWrong.current = true;
    say(isRight ? praise() : tryAgain());
  }

  // The step leaves without a pause: the word bank has already shown the right sentence for long enough.
  function finish() {
    if (leave({ fade: 0 })) (wasWrong.current ? resetCount : countUp)(totalCorrect);
  }

  return (
    <StepFrame fading={fading}>
      <View style={styles.head} />
      <Question
        description={data?.description}
        question={data?.sentence_vi}
        questionStyle={styles.sentence}
      />
      <DrillToast ref={toast} style={styles.toast} />
      <View style={styles.bank}>
        <SentenceBank
          words={withRemoveKey(words)}
          rightAnswers={data?.answers}
          showToast={showToast}
          handleNext={finish}
        />
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  // `head` and `toast` shrink on a short screen, so that every word of a long sentence is visible.
  head: { flexGrow: 1, minHeight: ratioW(12), maxHeight: HEAD_ROOM },
  toast: { flexGrow: 1, maxHeight: ratioW(113) },
  sentence: { lineHeight: ratioW(32) },
  bank: { marginHorizontal: ratioW(40), paddingBottom: ratioW(8) },
});
