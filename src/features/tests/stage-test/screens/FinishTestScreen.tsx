/*
 * Draws the test screen around the state that `useRun` keeps: progress lines on top, the current
 * question below, and a dialog that asks before a running test is stopped. Questions report their
 * answers and moves together with their own index, and `useRun` decides whether that index still
 * counts. The same screen replays an answered test when `isDetail` is set, and then closes without
 * asking. When there is no question to play, it shows the state of the final saving instead.
 */
import { useRef, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrokenPart } from '#/components/failures/BrokenPart';
import { Loading } from '#/components/loaders/Loading';
import { ModalClose, type ModalCloseHandle } from '#/components/modals/ModalClose';
import { Pressable } from '#/components/Pressable';
import { GlobalGroupLinesTestLevel } from '#/components/progress/GlobalGroupLinesTestLevel';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { settings } from '#/constants/settings';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { LessonSteps } from '#/features/lessons/lesson-base/LessonSteps';
import { useBlockBack } from '#/hooks/back-press';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { findNext } from '../logic/walk';
import type { StageTestQuestionProps } from '../question';
import { questions } from '../questions';
import { useRun, type Test } from './use-run';

/** Plays the test at the end of a stage, or shows an answered one again. */
function FinishTestScreen(test: Test) {
  const { data, data_line, isDetail = false } = test;
  const run = useRun(test);
  const goHome = useLearnHome();
  const stopQuestion = useRef<ModalCloseHandle>(null);
  // `at` is undefined only when the walk found no question at the very start, as a move past the
  // last one leaves it unchanged. The progress position is then Infinity, beyond every place, and
  // a failed saving can be repeated through `run.finish`.
  const { at, ending } = run;
  const nextOf = (from: number) => findNext(data.module, from, { isDetail }).at;

  // `index` must be a valid place in the module. It is bound into every callback, so a late call
  // from a question that has been left can be told from one by the current question and ignored.
  const questionAt = (index: number) => (
    <Question
      data={data.module[index]!.data}
      isShowResult={isDetail}
      isFinish={nextOf(index) === undefined}
      saveData={(answer) => run.saveData(index, answer)}
      onNextQuestion={() => run.move(index, 1)}
      onBackQuestion={() => run.move(index, -1)}
    />
  );

  // Draws the question at `shown` and hands over the following one as `coming`. The loader covers
  // both 'saving' and 'saved', so it stays until the result replaces this screen; after 'failed'
  // it goes away and the last question can be answered again. The development button moves on
  // without saving an answer, and does nothing at the last question of a test.
  function steps(shown: number) {
    const next = nextOf(shown);
    return (
      <>
        <LessonSteps
          stepKey={run.moves}
          place={run.turn}
          // Silences the question's recording after the last answer.
          isHeld={ending === 'saving'}
          Broken={BrokenQuestion}
          onSkip={() => run.skip(shown)}
          isShielded={!isDetail}
          coming={next !== undefined && questionAt(next)}
        >
          {questionAt(shown)}
        </LessonSteps>
        {ending && ending !== 'failed' && <Loading />}
        {settings.ENV === 'development' && (
          <Pressable style={styles.skip} onPress={() => run.move(shown, 1)}>
            <Text size={12} style={styles.skipText}>
              next
            </Text>
          </Pressable>
        )}
      </>
    );
  }

  // A replay has no progress to lose, so it closes at once. A running test opens the dialog first,
  // and only its stop button goes home.
  function close() {
    if (isDetail) run.closeReplay();
    else stopQuestion.current?.onShow();
  }

  useBlockBack();

  return (
    <View style={styles.screen}>
      <GlobalGroupLinesTestLevel
        data={data_line}
        position={at === undefined ? Infinity : data.module[at]!.place}
        onPressIconLeft={close}
      />
      <View style={styles.room}>
        {at === undefined ? (
          <ScreenContent
            isLoading={ending !== 'failed'}
            isFailed={ending === 'failed'}
            onReload={run.finish}
          />
        ) : (
          steps(at)
        )}
      </View>
      <ModalClose
        ref={stopQuestion}
        title="Bạn muốn dừng lại ư?"
        subTitle="Mọi tiến trình của bạn sẽ được lưu lại"
        txtButtonContinue="Tiếp tục"
        txtButtonStop="Tạm dừng"
        handleStop={goHome}
      />
    </View>
  );
}

export default lessonScreen('FINISH_TEST_SCREEN', FinishTestScreen, ['data']);

/**
 * Each player is typed for its own kind of question, which the lookup by `subtype` can't express,
 * hence the cast. The lookup is done in a component of its own, so an error from it or from the
 * player arises below `LessonSteps` and not in the screen itself.
 */
function Question(props: StageTestQuestionProps) {
  const Player = questions[props.data.subtype] as ComponentType<StageTestQuestionProps>;
  return <Player {...props} />;
}

/**
 * The retry button of the general failure view is used for skipping here: it moves on instead of
 * drawing the broken question again.
 */
const BrokenQuestion = ({ onNext }: { onNext: () => void }) => (
  <BrokenPart buttonText="Bỏ qua" onRetry={onNext} />
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  room: { flex: 1 },
  skip: { position: 'absolute', right: ratioW(20), bottom: ratioW(80) },
  skipText: { color: CommonColors.gray4 },
});
