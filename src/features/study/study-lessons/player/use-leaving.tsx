/*
 * Asks the learner before a lesson is left early, then leads back to the plan or home. Each
 * question first puts the run on hold; staying resumes it, and leaving goes through `stop`, which
 * gets the way out as a callback. The caller has to render `questions`, because the windows are
 * reached through refs: without them, a press would hold the run and show nothing.
 */
import { useRef } from 'react';

import { ModalClose, type ModalCloseHandle } from '#/components/modals/ModalClose';
import { PopupExit, type PopupExitHandle } from '#/components/modals/PopupExit';
import { backToPlan, leaveLessonOfPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';
import {
  ModalServey,
  type ModalServeyHandle,
} from '#/features/feedback/reports-and-surveys/ModalServey';
import type { LessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { useStopLesson } from '#/features/lessons/lesson-base/stop-lesson';
import { trackPress } from '#/services/tracking';

import { leaveTrail, resetToHome } from '../leaving';
import type { LessonData, StepRecord } from '../records';
import type { StudyScreenParams } from '../route-params';
import { rulesOf } from '../step-table';
import { noteAction, studyName } from '../watching';
import { noteVisit, useStudyBack } from './use-visit';

/** The ways to leave a lesson before its end. `questions` are the windows that ask the learner first. */
export function useLeaving(
  record: LessonData,
  step: StepRecord,
  params: StudyScreenParams,
  run: LessonRun,
) {
  const stop = useStopLesson(run);
  const exitQuestion = useRef<PopupExitHandle>(null);
  const stopQuestion = useRef<ModalCloseHandle>(null);
  const survey = useRef<ModalServeyHandle>(null);

  // Back asks with the plain exit window even if the record wants the survey; only the close
  // button looks at `is_show_drop_survey`.
  useStudyBack(step.type, () => {
    run.hold();
    exitQuestion.current?.onShow();
  });

  function handleClose() {
    const { closeEvent } = rulesOf(step.type);
    if (closeEvent) trackPress(...closeEvent);
    run.hold();
    (record.is_show_drop_survey ? stopQuestion : exitQuestion).current?.onShow();
    noteAction(studyName('_user_press_close'), { type_learn: step.type });
  }

  // Leaves without a question, so whoever calls it has to ask first if needed. It notes
  // `_user_exit` only when the way leads home.
  function handleCloseWithChat() {
    if (isOfPlan(params)) return stop(() => leaveLessonOfPlan(params));
    noteVisit('_user_exit', step.type);
    return stop(resetToHome);
  }

  // Stopping with the survey takes two windows: `ModalClose` only calls up the survey, and the
  // survey's `handleCloseModal` ends the run.
  const questions = (
    <>
      <ModalServey
        ref={survey}
        screenName="DROP"
        feature="learn_feed_communicate_drop"
        handleCloseModal={() => stop(() => (isOfPlan(params) ? backToPlan(params) : resetToHome()))}
        onStay={run.resume}
      />
      <ModalClose
        ref={stopQuestion}
        handleStop={() => survey.current?.collapse()}
        onStay={run.resume}
      />
      <PopupExit
        ref={exitQuestion}
        data={{ onHide: run.resume }}
        wayOut={() => {
          // A lesson of a plan leads back to the plan, even on the learning trail.
          if (!isOfPlan(params)) leaveTrail();
          handleCloseWithChat();
        }}
      />
    </>
  );

  return { handleClose, handleCloseWithChat, questions };
}
