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

/** The last answer is seen and heard out first. */
const SEE_OUT_MS = 1300;

type Lesson = Pick<ListeningFinishParams, 'lessonId' | 'stageId' | 'turnPlay'>;

/**
 * Posts the end of a lesson, and leads on when the server has taken it. `finishSaves` comes first each
 * time: the server makes the lesson's score of the saved steps.
 */
export function useFinish(
  run: LessonRun,
  params: ListeningParams,
  lesson: Lesson,
  finishSaves: () => Promise<unknown>,
) {
  const { level_mission_user_id = null, isFromHome } = params;
  const after = useTimers();
  const dispatch = useDispatch();
  const flows = useFlows();
  const { goToRetentionFlow } = useGoRetentionFlow();
  const finish = useRef<ListenFinish>(undefined);
  /** The server has taken it, but the way on was not found. */
  const result = useRef<ListenFinishResult>(undefined);
  /** Absent while there are steps to play. */
  const [state, setState] = useState<'pending' | 'failed' | 'sending again'>();

  function handOver(data: ListenFinishResult) {
    const way = wayFromLesson(params, flows);
    // The lesson stays as it is until the plan, or the flow, has been found.
    if (way === 'plan') void goOnWithPlan(params, () => setState('failed'));
    else if (way === 'return flow') goToRetentionFlow(isFromHome ? openLearnHome : goBack);
    else run.end(() => replace(SCREEN_NAME.FINISH_LISTEN_SCREEN, { data, isFromHome, ...lesson }));
  }

  /** One that has arrived late has left its score with the server. */
  function take(reply: unknown = {}) {
    if (result.current) return;
    const taken = reply as ListenFinishResult;
    result.current = taken;
    // Here, because the learner may have left: the mission is done all the same.
    if (level_mission_user_id) dispatch(reloadRoad());
    run.whenFree(() => handOver(taken));
  }

  async function send() {
    await finishSaves();
    dispatch(
      onRequestResultFinishLearn({
        data: finish.current,
        isQuiet: true,
        onSuccess: take,
        onSentLate: take,
        onFail: () => setState('failed'),
      }),
    );
  }

  return {
    state,

    /** The last step has ended. However often it says so, the lesson ends once. */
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
      after(SEE_OUT_MS, () => run.whenFree(() => void send()));
    },

    sendAgain() {
      setState('sending again');
      if (result.current) handOver(result.current);
      else void send();
    },
  };
}
