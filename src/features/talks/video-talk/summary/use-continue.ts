import { useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import { leaveTalkOfPlan, useLearningChoiceFlow } from '#/features/course/learning-plans/hand-over';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import type { LessonData } from '#/features/study/study-lessons/records';
import { saveFeedbackData } from '#/features/study/study-lessons/store/actions';
import type { ApiResponse } from '#/services/http/types';
import { markVisit } from '#/services/in-front';
import { closeAboveTabs, navigate, replace } from '#/services/navigation';
import { toFailure } from '#/store/answer';
import { useSelector } from '#/store/selectors';
import { store } from '#/store/store';

import type { VideoSummaryParams } from '../route-params';
import { fetchLesson, type ProduceVideoSummary } from './requests';

type NextLesson = NonNullable<ProduceVideoSummary['next_lesson']>;

/** The server's code for a lesson that the learner may not open yet. */
const LOCKED = 105;

function openLesson({ lesson_id, has_outline }: NextLesson, reply: ApiResponse<LessonData>) {
  const { status, data: lesson } = reply;
  if (Number(status) === LOCKED) return closeAboveTabs();
  // The study screen is given the lesson, and doesn't load what is asked after it.
  store.dispatch(saveFeedbackData({ data: { feedback_data: lesson?.feedback_data } }));
  if (lesson?.lesson_details?.[0]?.type === 'GPT_PRODUCE') {
    return navigate(SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED, {
      item: lesson,
      isFromLearnfeed: true,
      notNeedCallApi: true,
    });
  }
  if (has_outline) return replace(SCREEN_NAME.OUTLINE_SCREEN, { lesson_id });
  if (lesson && !lesson.lesson_details?.length) return showFailure({});
  return replace(SCREEN_NAME.STUDY_SCREEN, { lesson_id, dataSave: lesson });
}

/** The way on from a talk's summary: the first that fits, and else the next lesson. */
export function useContinue(talk: VideoSummaryParams, next: NextLesson = {}) {
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow(closeAboveTabs);
  const { isLearningChoiceFlow } = useLearningChoiceFlow();
  const hasSurvey = useSelector(({ gym }) => Object.keys(gym.feedback_data).length > 0);
  const [isOpening, setOpening] = useState(false);
  const isBusy = useRef(false);

  async function openNext() {
    if (isBusy.current) return;
    isBusy.current = true;
    setOpening(true);
    const isStillHere = markVisit();
    await fetchLesson(next.lesson_id)
      .then((reply) => isStillHere() && openLesson(next, reply))
      .catch((error) => isStillHere() && showFailure(toFailure(error)));
    isBusy.current = false;
    setOpening(false);
  }

  function onPressContinue() {
    if (talk.fromLearningPlan) return replace(SCREEN_NAME.FINISH_PLAN_SCREEN);
    if (isLearningChoiceFlow && talk.fromLearningChoice) return void leaveTalkOfPlan();
    if (isRetentionFlow()) return goToRetentionFlow();
    if (hasSurvey) {
      return replace(MODAL_NAME.SATISFACTION_SURVEY_V2_SCREEN, { lessonId: talk.lesson_id });
    }
    return void openNext();
  }

  return { onPressContinue, isWaiting: isOpening || isFindingFlow };
}
