import { useRef } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { REPORT_FEATURE } from '#/constants/tracking';
import {
  ModalServey,
  type ModalServeyHandle,
} from '#/features/feedback/reports-and-surveys/ModalServey';
import type { LessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { useStopLesson } from '#/features/lessons/lesson-base/stop-lesson';
import { popTo } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';

import type { LearnWordParams } from '../route-params';

const FIRST_LEVEL = 'LEVEL 1';

/**
 * Lets the learner stop a word lesson or a review before its end. In a lesson of the first level, a survey
 * can ask them why, so the player of word lessons must render `survey`.
 */
export function useWordStop({ level_view_id, data, isRelearn }: LearnWordParams, run: LessonRun) {
  const stop = useStopLesson(run);
  const sheet = useRef<ModalServeyHandle>(null);
  const { isSurveyDue, hasWordHome } = useShallowEqualSelector(({ setting, ab }) => ({
    isSurveyDue: setting.isShowReportFirstLearn,
    hasWordHome: ab.abTestingTuVung === 'B',
  }));
  const isFirstLesson = !isRelearn && [level_view_id, data?.level_view_id].includes(FIRST_LEVEL);

  function handleStop() {
    if (isFirstLesson && isSurveyDue) sheet.current?.collapse();
    else if (hasWordHome) stop(() => popTo(SCREEN_NAME.HOME_WORD_SCREEN));
    else stop();
  }

  const survey = (
    <ModalServey
      ref={sheet}
      screenName="DROP"
      feature={REPORT_FEATURE.learn_feed_drop}
      handleCloseModal={() => stop()}
      onStay={run.resume}
    />
  );

  return { handleStop, survey };
}
