/*
 * Shows the current step of a lesson with its header, and keeps the next step at hand. `useWalk`
 * holds the position and moves it when a step calls `onNext`, and `useLeaving` handles the ways
 * out and their questions. Both work on the same `run`, whose state decides here whether a step,
 * the end of the lesson or nothing is shown. Reports are taken from a picture of the lesson's view
 * and sent through a sheet that lies outside that view.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { ScreenContent } from '#/components/ScreenContent';
import { ReadyFaces } from '#/components/steps/reactions';
import { TapShield } from '#/components/TapShield';
import { Text } from '#/components/Text';
import { isDebugBuild } from '#/constants/settings';
import { planOf } from '#/features/course/learning-plans/of-plan';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useLessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { LessonSteps } from '#/features/lessons/lesson-base/LessonSteps';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { loadAhead } from '#/hooks/loaded-component';
import { CommonColors } from '#/theme/colors';

import { percentAt, type Lesson } from '../logic/lesson';
import { NextQuestion } from '../NextQuestion';
import type { StudyScreenParams } from '../route-params';
import { playerOf, reportFeatureOf, rulesOf } from '../step-table';
import { PhasesHeader, PlainHeader } from './headers';
import { StudyStep } from './StudyStep';
import { useLeaving } from './use-leaving';
import { useStudyDrop } from './use-visit';
import { useWalk } from './use-walk';

/** Plays a lesson's steps one after another, each with the player for its type. */
export function StudyPlayer({ lesson, params }: { lesson: Lesson; params: StudyScreenParams }) {
  const { record, steps } = lesson;
  const { level_mission_user_id } = params.data ?? {};
  // The one run that the walk, the leaving and the view share. A second call of the hook for one
  // of them would split that state.
  const run = useLessonRun();
  const { cursor, step, ending, nextAction, handleSaveData, learnAgain } = useWalk(
    lesson,
    params,
    run,
  );
  const { handleClose, handleCloseWithChat, questions } = useLeaving(record, step, params, run);
  const { hidesHeader, hasOwnWayOn } = rulesOf(step.type);
  const reportRef = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(reportRef);
  const rightAnswers = useRef(0);

  useStudyDrop(step.type);
  useEffect(() => {
    // Starts loading the players of all steps early. The set keeps a loader that several types
    // share from being started repeatedly, and types without a player are skipped.
    for (const load of new Set(steps.map(({ type }) => playerOf(type)))) if (load) loadAhead(load);
  }, [steps]);

  // Builds the element for a step, both for the current index and for the one after it. At the
  // last step the index after it is past the end, and the result is null. `isFirst` means the
  // first step of its type, not of the lesson: in BREAK, SURVEY, BREAK it is true for indexes 0
  // and 1, and false for 2.
  function stepAt(index: number) {
    const data = steps[index];
    if (!data) return null;
    return (
      <StudyStep
        data={data}
        onNext={nextAction}
        saveData={handleSaveData}
        learnAgain={learnAgain}
        handleUpdateCount={() => {
          rightAnswers.current += 1;
        }}
        lesson_data={record}
        lesson_id={record.lesson_id}
        lesson_detail_id={data.lesson_detail_id}
        turnPlay={record.lesson_turn_play}
        level_mission_user_id={level_mission_user_id}
        isLastLesson={index === steps.length - 1}
        isFirst={index === steps.findIndex(({ type }) => type === data.type)}
        isOnboardFlow={record.is_onboard_lesson}
        {...planOf(params)}
        handleClose={handleClose}
        handleCloseWithChat={handleCloseWithChat}
        onReport={handleReport}
        reportRef={reportRef}
      />
    );
  }

  // Picks the header. A bar with phases needs a record that has phase elements, and otherwise the
  // plain bar shows the percentage. The step's rules can remove the header altogether.
  function header() {
    if (hidesHeader) return null;
    const controls = { onClose: handleClose, onReport: handleReport };
    // A mission gets the plain bar even if its record describes phases.
    const phases = level_mission_user_id ? undefined : record.progress_bar;
    return phases?.elements?.length ? (
      <PhasesHeader phases={phases} cursor={cursor} {...controls} />
    ) : (
      <PlainHeader percent={percentAt(steps, cursor)} {...controls} />
    );
  }

  // The order of the checks matters: a run that is over shows nothing, even if `ending` is still
  // set.
  function body() {
    if (run.isOver) return null;
    if (ending) {
      const { resend } = ending;
      // While the ending has no `resend`, this is a loading view. Once there is one, the same view
      // shows the failure and offers to send again.
      return <ScreenContent isLoading={!resend} isFailed onReload={resend} onLeave={handleClose} />;
    }
    // A step with its own way on gets no `onPass`, so that it isn't offered a second one.
    // `NextQuestion` stands in for a step that fails to render, and moves on through the same
    // `nextAction` as the others, so the failed step is passed like any other.
    return (
      <LessonSteps
        stepKey={run.stepKey}
        isHeld={run.isHeld}
        place={cursor}
        onSkip={nextAction}
        onPass={hasOwnWayOn ? undefined : nextAction}
        Broken={NextQuestion}
        coming={stepAt(cursor + 1)}
      >
        {stepAt(cursor)}
      </LessonSteps>
    );
  }

  // The view with the ref is what a report pictures, so the questions, the spinner and the report
  // sheet are its siblings and stay out of the picture. `collapsable={false}` keeps that view in
  // the native tree, where Android might otherwise leave it out. The shield is keyed by the step,
  // so it mounts anew with each step after the first.
  return (
    <>
      <ReadyFaces />
      <View ref={view} collapsable={false} style={styles.lesson}>
        {header()}
        <View testID="study-step" style={styles.body}>
          {body()}
          {run.stepKey > 0 && <TapShield key={run.stepKey} />}
        </View>
      </View>
      {isDebugBuild && (
        <Pressable label="Bỏ qua bước này" style={styles.skip} onPress={nextAction}>
          <Text>Next</Text>
        </Pressable>
      )}
      {isCapturing && <Loading color={CommonColors.jade_green} style={styles.clear} />}
      {questions}
      {!run.isOver && (
        <GlobalReport
          ref={reportRef}
          imageUri={imageUri}
          screenName={step.type}
          feature={reportFeatureOf(step.type)}
          step={cursor}
          customAddonText={step}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  lesson: { flex: 1, backgroundColor: CommonColors.white },
  // Clips the step. A step that slides in from the edge would otherwise make the page scroll in a browser.
  body: { flex: 1, overflow: 'hidden' },
  skip: { position: 'absolute', right: 10, bottom: 100 },
  clear: { backgroundColor: CommonColors.transparent },
});
