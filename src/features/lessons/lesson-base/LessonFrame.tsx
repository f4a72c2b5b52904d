import { useRef, type ComponentType, type ReactNode, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalError } from '#/components/failures/GlobalError';
import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { Loading } from '#/components/loaders/Loading';
import {
  ModalClose,
  type ModalCloseHandle,
  type StopQuestion,
} from '#/components/modals/ModalClose';
import { ReadyFaces } from '#/components/steps/reactions';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { ReportSubject } from '#/features/feedback/reports-and-surveys/problem-report';
import { useBackPress } from '#/hooks/back-press';
import { clipped } from '#/platform/drawing/clipped';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { LessonRun } from './lesson-run';
import { LessonProgress, type Progress } from './LessonProgress';
import { LessonSteps } from './LessonSteps';
import { useReportPicture } from './report-picture';

interface Props {
  run: LessonRun;
  /** Absent if the lesson has no progress line. */
  progress?: Progress;
  /**
   * While the lesson loads, a spinner replaces the step. If loading has failed, an error with a reload
   * button replaces it.
   */
  isLoading: boolean;
  isFailed: boolean;
  onReload: () => void;
  /** Skips a step that failed to render. */
  onSkip: () => void;
  /** Skips a step that has to be spoken, as in `LessonSteps`. */
  onPass?: () => void;
  /** Changes such a step to its form for touch, as in `LessonSteps`. */
  onTouch?: () => void;
  /** Called when the learner has chosen to stop. The lesson stays paused until `run.end` or `run.resume`. */
  onStop: () => void;
  /** The window that asks whether to stop the lesson. */
  AskToStop?: ComponentType<StopQuestion>;
  /** Whether the Back button does the same as the close button. By default, Back does nothing. */
  isAskingOnBack?: boolean;
  report: ReportSubject;
  /**
   * The report sheet's handle. Players pass it if their steps add something to a report, such as a
   * recording.
   */
  reportRef?: RefObject<GlobalReportHandle | null>;
  /** Shown in the header, before the report flag. */
  headerControl?: ReactNode;
  /** The next step, already with the props that it will have. It is rendered in advance, hidden. */
  coming?: ReactNode;
  /** The current step. */
  children?: ReactNode;
}

/** The frame around the steps of a lesson. Its close button asks the learner before the lesson stops. */
export function LessonFrame({
  run,
  progress,
  isLoading,
  isFailed,
  onReload,
  onSkip,
  onPass,
  onTouch,
  onStop,
  AskToStop = ModalClose,
  isAskingOnBack = false,
  report,
  reportRef,
  headerControl,
  coming,
  children,
}: Props) {
  const isSignedIn = useShallowEqualSelector(({ user }) => !!user.access_token);
  const stopQuestion = useRef<ModalCloseHandle>(null);
  const ownSheet = useRef<GlobalReportHandle>(null);
  const sheet = reportRef ?? ownSheet;
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(sheet);

  function handleClose() {
    run.hold();
    stopQuestion.current?.onShow();
  }

  useBackPress(() => {
    if (isAskingOnBack) handleClose();
  });

  function body() {
    if (run.isOver) return null;
    if (isLoading) return <Spinner />;
    if (isFailed) return <GlobalError handleReload={onReload} />;
    return (
      <LessonSteps
        stepKey={run.stepKey}
        isHeld={run.isHeld}
        place={progress?.place ?? 0}
        onSkip={onSkip}
        onPass={onPass}
        onTouch={onTouch}
        coming={coming}
      >
        {children}
      </LessonSteps>
    );
  }

  return (
    <View style={styles.fill}>
      <ReadyFaces />
      <View ref={view} collapsable={false} style={styles.lesson}>
        <GlobalHeader
          iconLeft={CLOSE}
          labelLeft="Dừng học"
          onPressLeft={handleClose}
          renderChangeStatus={() => (
            <View style={isSignedIn && styles.beforeFlag}>{headerControl}</View>
          )}
          iconRight={isSignedIn && FLAG}
          iconRightStyle={!isSignedIn && styles.noFlag}
          labelRight="Báo lỗi"
          onPressRight={handleReport}
        />
        {progress && <LessonProgress {...progress} />}
        <View style={styles.body}>{body()}</View>
      </View>
      {isCapturing && <Spinner />}
      <AskToStop ref={stopQuestion} handleStop={onStop} onStay={run.resume} />
      {!run.isOver && <GlobalReport ref={sheet} imageUri={imageUri} {...report} />}
    </View>
  );
}

const CLOSE = <Icon name="x" size={ratioW(24)} />;
const FLAG = <Icon name="flag" size={ratioW(24)} color={CommonColors.gray4} />;

const Spinner = () => <Loading color={CommonColors.purple} style={styles.clear} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  lesson: { flex: 1, backgroundColor: CommonColors.white },
  beforeFlag: { marginRight: ratioW(12) },
  noFlag: { minWidth: 0 },
  // Clips the elements that slide in from beyond the edge.
  body: { flex: 1, ...clipped },
  clear: { backgroundColor: CommonColors.transparent },
});
