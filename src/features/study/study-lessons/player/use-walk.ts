import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { resetIndexFocusing } from '#/features/course/learn-feed/store/hand-overs';
import type { LessonRun } from '#/features/lessons/lesson-base/lesson-run';
import type { Failure } from '#/services/http/types';
import { reloadRoad } from '#/store/flags';

import { closeScreensAbove, endTrail, resetToHome } from '../leaving';
import type { Lesson } from '../logic/lesson';
import type { StepRecord } from '../records';
import type { StudyScreenParams } from '../route-params';
import type { NextAction, StudyStepProps } from '../step';
import { studyName, watchAction } from '../watching';
import {
  checkAndGoUserRanking,
  endLesson,
  endMission,
  handleNextCustom,
  momentOf,
  type Moment,
} from './ending';
import { isNewNextAction, openerOf } from './route-steps';
import { saveStep, type StepResult } from './saving';

/** Whether a save has failed only because the server couldn't be reached. */
const isLineLost = ({ problem }: Failure) =>
  problem === 'NETWORK_ERROR' || problem === 'TIMEOUT_ERROR' || problem === 'SERVER_AWAY';

interface FinishedStep {
  at: Moment;
  result: StepResult;
  callback?: () => void;
  endsLesson: boolean;
}

/**
 * The state after the last step, while the learner waits for its save and for the next screen. Empty unless
 * one of them has failed.
 */
interface Ending {
  /** The last step, if its save has failed. The learner can send it again. */
  unsaved?: FinishedStep;
  /** The way on, if the plan to which it leads couldn't be loaded. The learner can try it again. */
  lost?: WayOn;
}

type WayOn = (onLost: () => void) => void;

function flowOf(at: Moment) {
  if (isNewNextAction(at.step, at)) return studyName('_next_action_from_new_action');
  return studyName(at.isMission ? '_next_action_from_feed' : '_next_action_from_detail');
}

/**
 * Leads through the steps of a lesson. A finished step is saved in the background while the next one is
 * already shown.
 */
export function useWalk({ record, steps }: Lesson, params: StudyScreenParams, run: LessonRun) {
  const dispatch = useDispatch();
  const routeKey = useRoute().key;
  const [cursor, setCursor] = useState(0);
  const [ending, setEnding] = useState<Ending>();
  const step = steps[cursor] as StepRecord;
  const isLast = cursor === steps.length - 1;

  function leadOn(way: WayOn) {
    setEnding({});
    run.whenFree(() => way(() => setEnding({ lost: way })));
  }

  function save(finished: FinishedStep) {
    const { at, result, callback, endsLesson } = finished;
    const flow = flowOf(at);
    const ownWay =
      callback && (() => checkAndGoUserRanking(at, callback, `save_result_from_speak_on_${flow}`));
    if (endsLesson) setEnding({});

    function onSaved() {
      if (!endsLesson) return;
      // The road is marked for reloading now, because the screens of the league may lead home without
      // calling the lesson's way on.
      dispatch(reloadRoad());
      leadOn((onLost) => {
        if (at.isMission) endMission(at);
        else if (ownWay && !isLast) ownWay();
        else endLesson(at, ownWay, onLost);
      });
    }

    saveStep(at, result, {
      flow,
      onSuccess: onSaved,
      onSentLate: onSaved,
      onFail(failure) {
        if (!run.isOn()) return;
        // Without a connection, the save is only delayed, so the mission continues.
        if (at.isMission && !isLineLost(failure)) run.end(resetToHome);
        else if (endsLesson) setEnding({ unsaved: finished });
      },
    });
  }

  function endSavedLesson(at: Moment) {
    dispatch(reloadRoad());
    leadOn((onLost) => void handleNextCustom(at, onLost));
  }

  const nextAction: NextAction = (callback, fields, is_correct_at_first_try) => {
    const at = momentOf(record, step, params);
    const isSaved = isNewNextAction(step, at);
    const way = typeof callback === 'function' ? () => void callback() : undefined;
    // A step with its own way on ends the lesson, even if more steps follow. Missions, and steps that have
    // saved themselves, ignore that way.
    const endsLesson = isLast || (!!way && !isSaved && !at.isMission);
    if (!run.endStep(() => endsLesson || setCursor(cursor + 1))) return;

    const stop = watchAction(studyName('_press_next_action'), { interaction_flow: flowOf(at) });
    if (endsLesson) {
      endTrail();
      // From now on, the road shows the next lesson, which may belong to another topic.
      dispatch(resetIndexFocusing());
    }
    // If the step's own screens stayed open, they would cover what comes next.
    if (openerOf(step.type)) closeScreensAbove(routeKey);
    if (!isSaved) {
      save({ at, result: { fields, is_correct_at_first_try }, callback: way, endsLesson });
    } else if (isLast) {
      endSavedLesson(at);
    }
    stop({ source: 'user_behaviour' });
  };

  const handleSaveData: StudyStepProps['saveData'] = (fields, is_correct_at_first_try) =>
    saveStep(momentOf(record, step, params), { fields, is_correct_at_first_try });

  const { unsaved, lost } = ending ?? {};
  const resend = unsaved ? () => save(unsaved) : lost && (() => leadOn(lost));
  return {
    cursor,
    step,
    ending: ending && { resend },
    nextAction,
    handleSaveData,
    learnAgain: () => void run.endStep(() => {}),
  };
}
