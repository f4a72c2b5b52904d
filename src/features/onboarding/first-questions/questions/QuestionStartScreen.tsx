import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { TextAnimator } from '#/components/graphics/TextAnimator';
import { Loading } from '#/components/loaders/Loading';
import { MascotSheet } from '#/components/mascot/MascotSheet';
import { ScreenContent } from '#/components/ScreenContent';
import { useStayInApp } from '#/components/stay-in-app';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { AnswerPanel } from './AnswerPanel';
import { Panel } from './Panel';
import { ProgressStepsIndicator, progressStepsRef } from './ProgressStepsIndicator';
import { countSteps, currentQuestion, isStart, isStranded } from './question-flow';
import { sayTo } from './said-text';
import { useQuestions } from './use-questions';

function Questions({ onReload }: { onReload: () => void }) {
  const { flow, isFlowB, isSpeaking, isSending, onTextEnd, ...actions } = useQuestions();
  const question = currentQuestion(flow);
  const isFailed = isStranded(flow);
  const hasBar = isFlowB && !!question && question.type !== null && !isStart(question);

  return (
    <MascotSheet
      background={Pictures.img_bg_splash}
      speaker={question?.character || Images.img_lumora}
      speech={
        question &&
        isSpeaking && (
          <TextAnimator
            key={flow.position}
            {...sayTo(flow.answers.name, question.text)}
            duration={700}
            highlightColor={CommonColors.jade_green}
            textStyle={styles.speech}
            onFinish={onTextEnd}
          />
        )
      }
      header={
        hasBar && (
          <View pointerEvents="none" style={styles.bar}>
            <ProgressStepsIndicator
              ref={progressStepsRef}
              isShowTotal
              totalSteps={countSteps(flow.questions)}
              currentStep={flow.step}
            />
          </View>
        )
      }
    >
      <Panel height={ratioH(flow.position < 2 ? 300 : 520)}>
        <ScreenContent isLoading={flow.phase === 'late'} isFailed={isFailed} onReload={onReload}>
          <AnswerPanel key={flow.position} flow={flow} {...actions} />
        </ScreenContent>
      </Panel>
      {isSending && <Loading color={CommonColors.jade_green} style={styles.sending} />}
    </MascotSheet>
  );
}

/** The newer onboarding: Quibo asks the questions that the server has chosen, one after another. */
export default function QuestionStartScreen() {
  const [opening, setOpening] = useState(0);
  useStayInApp();
  return <Questions key={opening} onReload={() => setOpening(opening + 1)} />;
}

const styles = StyleSheet.create({
  bar: { marginTop: ratioH(10) },
  speech: {
    ...Fonts.BeVietnamProMedium,
    fontSize: ratioW(16),
    lineHeight: ratioW(24),
    color: CommonColors.text1,
  },
  sending: { backgroundColor: 'rgba(255, 255, 255, 0.7)' },
});
