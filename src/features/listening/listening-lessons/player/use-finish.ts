import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { useFlows } from '#/features/course/learn-feed/flows';
import { goOnWithPlan } from '#/features/course/learning-plans/hand-over';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import type { LessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { useTimers } from '#/hooks/timers';
import { goBack, openLearnHome, replace } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';

import type { ListenFinish, ListenFinishResult } from '../records';
import { onRequestResultFinishLearn } from '../requests';
import type { ListeningFinishParams, ListeningParams } from '../route-params';
import { wayFromLesson } from './ways-on';

/**
 * Milliseconds in which the learner sees and hears the result of the last answer, before the end of the
 * lesson is sent.
 */
const SEE_OUT_MS = 1300;

type Lesson = Pick<ListeningFinishParams, 'lessonId' | 'stageId' | 'turnPlay'>;

/**
 * Sends the end of a lesson, and leads on once the server has accepted it.
 */
export function useFinish(run: LessonRun, params: ListeningParams, lesson: Lesson) {
  const { level_mission_user_id = null, isFromHome } = params;
  const after = useTimers();
  const dispatch = useDispatch();
  const flows = useFlows();
  const { goToRetentionFlow } = useGoRetentionFlow();
  const finish = useRef<ListenFinish>(undefined);
  /**
   * The server's reply to the end of the lesson. If the plan then fails to load, the next try doesn't send
   * the end again.
   */
  const result = useRef<ListenFinishResult>(undefined);
  /** The state of the lesson's end. Undefined while there are steps to play. */
  const [state, setState] = useState<'pending' | 'failed' | 'sending again'>();

  function handOver(data: ListenFinishResult) {
    const way = wayFromLesson(params, flows);
    // The lesson stays on screen until the plan or the return flow has loaded.
    if (way === 'plan') void goOnWithPlan(params, () => setState('failed'));
    else if (way === 'return flow') goToRetentionFlow(isFromHome ? openLearnHome : goBack);
    else run.end(() => replace(SCREEN_NAME.FINISH_LISTEN_SCREEN, { data, isFromHome, ...lesson }));
  }

  /** Called when the server has accepted the end of the lesson. */
  function take(reply: unknown = {}) {
    if (result.current) return;
    const taken = reply as ListenFinishResult;
    result.current = taken;
    // The road reloads even if the learner has left the lesson, because the mission is done all the same.
    if (level_mission_user_id) dispatch(reloadRoad());
    run.whenFree(() => handOver(taken));
  }

  const send = () =>
    dispatch(
      onRequestResultFinishLearn({
        data: finish.current,
        isQuiet: true,
        onSuccess: take,
        onSentLate: take,
        onFail: () => setState('failed'),
      }),
    );

  return {
    state,

    /** Ends the lesson after its last step. Further calls do nothing. */
    end(longestRun: number) {
      if (finish.current) return;
      finish.current = {
        course_stage_id: lesson.stageId,
        course_stage_lesson_id: lesson.lessonId,
        turn_play: lesson.turnPlay,
        level_mission_user_id,
        consecutive_correct_answers: longestRun,
      };
      setState('pending');
      after(SEE_OUT_MS, () => run.whenFree(send));
    },

    sendAgain() {
      setState('sending again');
      if (result.current) handOver(result.current);
      else send();
    },
  };
}
