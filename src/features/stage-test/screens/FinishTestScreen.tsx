/*
 * Shows a test, or the look back at one, question by question. The run hook owns the position, the
 * saves and the ending, while this screen finds the component for the question's subtype and
 * passes it the hook's callbacks. With no question, or no component for it, the content area shows
 * loading, or a failure whose reload tries the finish again. If the route brings no data, the
 * learner is led home.
 */
import type { ComponentType } from 'react';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrokenPart } from '#/components/failures/BrokenPart';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Loading } from '#/components/loaders/Loading';
import { ModalClose, type ModalCloseHandle } from '#/components/modals/ModalClose';
import { GlobalGroupLinesTestLevel } from '#/components/progress/GlobalGroupLinesTestLevel';
import { Pressable } from '#/components/Pressable';
import { ScreenContent } from '#/components/ScreenContent';
import { TapShield } from '#/components/TapShield';
import { Text } from '#/components/Text';
import type { SCREEN_NAME } from '#/constants/route-names';
import { settings } from '#/constants/settings';
import { LeadHome } from '#/features/learn-feed/LeadHome';
import { useLearnHome } from '#/features/learn-feed/learn-home';
import { lessonScreen } from '#/features/lessons/lesson-screen';
import { useBlockBack } from '#/hooks/back-press';
import { goBack, type RouteParams } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { StageTestQuestionProps } from '../question';
import { questions } from '../questions';
import { useRun } from './use-run';

type Test = RouteParams[typeof SCREEN_NAME.FINISH_TEST_SCREEN];

/** The test at the end of a stage, or the look back at one. */
export default lessonScreen<Test>(({ params }) =>
  params.data ? <Runner test={params as Test} /> : <LeadHome />,
);

function Runner({ test }: { test: Test }) {
  const { data_line, isDetail = false } = test;
  const run = useRun(test);
  const goHome = useLearnHome();
  // Opens the dialog that asks before a test is left. The look back doesn't use it: there the icon
  // goes straight back.
  const stopQuestion = useRef<ModalCloseHandle>(null);
  // `ending` is undefined until the saves are being finished. If the last question still stands,
  // 'saving' and 'saved' cover it with a Loading, and 'failed' lifts that again so the question
  // can be used once more. When no question is left, the progress line gets Infinity, a position
  // past its end.
  const { at, question, ending } = run;
  // Undefined for a subtype that the table lacks. The cast is needed because TypeScript can't tie
  // the looked-up component to the type of this very question.
  const Question =
    question && (questions[question.data.subtype] as ComponentType<StageTestQuestionProps>);

  useBlockBack();

  // The error boundary is keyed by `at`, so each question mounts afresh: a broken one doesn't
  // leave its fallback over the next, and two neighbours of the same subtype share no state.
  return (
    <View style={styles.screen}>
      <GlobalGroupLinesTestLevel
        data={data_line}
        position={question?.place ?? Infinity}
        onPressIconLeft={() => (isDetail ? goBack() : stopQuestion.current?.onShow())}
      />
      <View style={styles.room}>
        {question && Question ? (
          <GlobalErrorBoundries key={at} fallBackComponent={BrokenPart}>
            <Question
              data={question.data}
              isShowResult={isDetail}
              isFinish={run.isFinish}
              saveData={run.saveData}
              onNextQuestion={run.onNextQuestion}
              onBackQuestion={run.onBackQuestion}
            />
            {!isDetail && <TapShield />}
          </GlobalErrorBoundries>
        ) : (
          <ScreenContent
            isLoading={ending !== 'failed'}
            isFailed={ending === 'failed'}
            onReload={run.finish}
          />
        )}
        {question && ending && ending !== 'failed' && <Loading />}
        {settings.ENV === 'development' && (
          <Pressable style={styles.skip} onPress={run.onNextQuestion}>
            <Text size={12} style={styles.skipText}>
              next
            </Text>
          </Pressable>
        )}
      </View>
      <ModalClose
        ref={stopQuestion}
        title="Bạn muốn dừng lại ư?"
        subTitle="Mọi tiến trình của bạn sẽ được lưu lại"
        txtButtonContinue="Tiếp tục"
        txtButtonStop="Tạm dừng"
        handleStop={() => {
          // Asks for the collected saves to be sent before the learner leaves. Nothing waits for
          // the outcome, so going home isn't held up by it.
          run.resend();
          goHome();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  room: { flex: 1 },
  skip: { position: 'absolute', right: ratioW(20), bottom: ratioW(80) },
  skipText: { color: CommonColors.gray4 },
});
