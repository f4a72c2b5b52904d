import { useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { MODAL_NAME } from '#/constants/route-names';
import { mayLearn } from '#/features/course/learn-feed/access';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { leaveTalkOfPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import type { LessonData } from '#/features/study/study-lessons/records';
import { saveFeedbackData } from '#/features/study/study-lessons/store/actions';
import { useLeaveOnce } from '#/hooks/leave-once';
import type { ApiResponse } from '#/services/http/types';
import { markVisit } from '#/services/in-front';
import { closeAboveTabs, replace } from '#/services/navigation';
import { toFailure } from '#/store/answer';
import { useSelector } from '#/store/selectors';
import { store } from '#/store/store';

import type { VideoSummaryParams } from '../route-params';
import { fetchLesson, type ProduceVideoSummary } from './requests';

type NextLesson = NonNullable<ProduceVideoSummary['next_lesson']>;

/** The server's code for a lesson that the learner may not open yet. */
const LOCKED = 105;

function openNext(next: NextLesson, { status, data: record }: ApiResponse<LessonData>) {
  if (Number(status) === LOCKED) return closeAboveTabs();
  // Stores the questions that follow the lesson. The study screen only does so for a lesson that it loads
  // itself, and this one is already loaded.
  store.dispatch(saveFeedbackData({ data: { feedback_data: record?.feedback_data } }));
  const [first] = record?.lesson_details ?? [];
  if (record && !first && !next.has_outline) return showFailure({});
  // The summary doesn't say which type the lesson has. Talks with the tutor are recognised by their first
  // step.
  const type = first?.type === 'GPT_PRODUCE' ? first.type : undefined;
  return openLesson({ ...next, type }, { how: 'replace', record });
}

/**
 * The action of the "Học tiếp" button. It leads to the first of these that applies: the learner's plan, the
 * return flow (which sums up their day), a survey, or the next lesson.
 */
export function useContinue(talk: VideoSummaryParams, next: NextLesson = {}) {
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow(closeAboveTabs);
  const hasSurvey = useSelector(({ gym }) => Object.keys(gym.feedback_data).length > 0);
  const backToPlan = useLeaveOnce(() => leaveTalkOfPlan(talk));
  const [isOpening, setOpening] = useState(false);
  const isBusy = useRef(false);

  async function loadNext() {
    if (isBusy.current || !mayLearn(next)) return;
    isBusy.current = true;
    setOpening(true);
    const isStillHere = markVisit();
    await fetchLesson(next.lesson_id)
      .then((reply) => isStillHere() && openNext(next, reply))
      .catch((error) => isStillHere() && showFailure(toFailure(error)));
    isBusy.current = false;
    setOpening(false);
  }

  function onPressContinue() {
    if (isOfPlan(talk)) return backToPlan();
    if (isRetentionFlow()) return goToRetentionFlow();
    if (hasSurvey) {
      return replace(MODAL_NAME.SATISFACTION_SURVEY_V2_SCREEN, { lessonId: talk.lesson_id });
    }
    return void loadNext();
  }

  return { onPressContinue, isWaiting: isOpening || isFindingFlow };
}
