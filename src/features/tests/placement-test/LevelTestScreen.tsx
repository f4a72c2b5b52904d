import { StatusBar } from 'expo-status-bar';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrokenPart } from '#/components/failures/BrokenPart';
import { ModalClose, type ModalCloseHandle } from '#/components/modals/ModalClose';
import { GlobalGroupLinesTestLevel } from '#/components/progress/GlobalGroupLinesTestLevel';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { LessonSteps } from '#/features/lessons/lesson-base/LessonSteps';
import { useBlockBack } from '#/hooks/back-press';
import { popTo } from '#/services/navigation';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';

import { questions } from './questions/questions';
import type { LevelTest, LevelTestTabProps } from './records';
import { requestTesting } from './requests';
import { useRun } from './use-run';
import { linesAt, questionAt } from './walk';

const leaveForLevelQuestion = () => popTo(SCREEN_NAME.QUESTION_LEVEL);

/** The placement test. It starts from the beginning each time it is opened. */
export default function LevelTestScreen() {
  const { reply: test, frame } = useReply(requestTesting, undefined);
  const stopQuestion = useRef<ModalCloseHandle>(null);

  useBlockBack();

  const close = () => stopQuestion.current?.onShow();

  return (
    <View style={styles.screen}>
      <StatusBar style="dark" />
      {test ? (
        <Run test={test} onClose={close} />
      ) : (
        <>
          <GlobalGroupLinesTestLevel position={1} onPressIconLeft={close} />
          <ScreenContent {...frame} onLeave={leaveForLevelQuestion} />
        </>
      )}
      <ModalClose
        ref={stopQuestion}
        title="Bạn không muốn biết trình độ của mình ư?"
        subTitle="Tiến trình kiểm tra của bạn sẽ không được lưu lại"
        txtButtonContinue="Tiếp tục"
        txtButtonStop="Dừng lại"
        handleStop={leaveForLevelQuestion}
      />
    </View>
  );
}

interface RunProps {
  test: LevelTest;
  onClose: () => void;
}

function Run({ test, onClose }: RunProps) {
  const { walk, standing, submit, skip } = useRun(test);
  const { at, isOver, score } = standing;

  const playerAt = (place: number) => (
    <Question {...questionAt(walk, place, score)} onSubmit={(answer) => submit(place, answer)} />
  );

  return (
    <>
      <GlobalGroupLinesTestLevel
        data={linesAt(walk, standing)}
        position={isOver ? Infinity : at + 1}
        onPressIconLeft={onClose}
      />
      <View style={styles.room}>
        {isOver ? (
          <ScreenContent isLoading onLeave={onClose} />
        ) : (
          <LessonSteps
            stepKey={at}
            place={at}
            Broken={BrokenQuestion}
            onSkip={() => skip(at)}
            coming={walk.questions[at + 1] && playerAt(at + 1)}
          >
            {playerAt(at)}
          </LessonSteps>
        )}
      </View>
    </>
  );
}

function Question(props: LevelTestTabProps) {
  const Player = questions[props.data.type];
  return <Player {...props} />;
}

const BrokenQuestion = ({ onNext }: { onNext: () => void }) => (
  <BrokenPart
    text="Đã có lỗi xảy ra, bạn vui lòng khởi động lại ứng dụng nhé."
    buttonText="Bỏ qua"
    onRetry={onNext}
  />
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  room: { flex: 1 },
});
