import { useEffect, useReducer, useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { MODAL_NAME } from '#/constants/route-names';
import { useGoHome } from '#/features/course/retention/hand-over';
import { useBackPress } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { replace } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { store } from '#/store/store';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import { saveFeedbackAnswer } from './requests';
import { KINDS, openSurvey, surveyReducer, toRecord, type Answer } from './survey';

/**
 * The state of the survey about the lesson that the learner has just finished. If the survey has no pages,
 * they are led home.
 */
export function useSatisfactionSurveyV2(lessonId: Id = 0) {
  const [{ screens, ...thanks }] = useState(() => store.getState().gym.feedback_data);
  const [{ pages, index, answers }, dispatch] = useReducer(surveyReducer, screens, openSurvey);
  const [save, isSaving] = useRequest(saveFeedbackAnswer);
  const isOnItsWay = useRef(false);
  const latest = useRef({ index, answers });
  useEffect(() => {
    latest.current = { index, answers };
  });
  const { onGoHome } = useGoHome();
  const leave = useLeaveOnce((go: () => void) => go());

  const page = pages[index];
  const answer = answers[index];
  const track = (widget: string) => page && trackPress(KINDS[page.screen_type].name, widget);
  const finish = () => replace(MODAL_NAME.FINISH_SATISFACTION_SURVEY, { data: thanks });

  function onAnswer(given: Answer) {
    if (page?.screen_type !== 'JOB') return dispatch({ type: 'answered', answer: given });
    // The question about the job is always the last one, even if the server has sent more pages.
    return leave(() => {
      track('job_button');
      save({ data: toRecord('JOB', lessonId, given), isQuiet: true });
      finish();
    });
  }

  function onNext() {
    if (!page || isOnItsWay.current) return;
    isOnItsWay.current = true;
    track('continue');
    const isLast = index === pages.length - 1;
    const settle = (goOn: () => void) => {
      isOnItsWay.current = false;
      // The thank-you screen opens even if the last answer couldn't be saved, but not if the learner has gone
      // back meanwhile.
      if (!isLast) goOn();
      else if (latest.current.index === index) leave(finish);
    };
    const submit = (given?: Answer) =>
      save({
        data: toRecord(page.screen_type, lessonId, given),
        thing: `${lessonId} ${page.screen_type}`,
        isQuiet: true,
        onSuccess() {
          // If the learner has changed the answer while it was being sent, the new answer is sent as well.
          const now = latest.current.answers[index];
          if (now === given) settle(() => dispatch({ type: 'saved', index }));
          else submit(now);
        },
        onFail: (failure) => settle(() => showFailure(failure)),
      });
    submit(answer);
  }

  const onBack = () => dispatch({ type: 'back' });
  const onClose = () =>
    leave(() => {
      track('exit');
      onGoHome();
    });

  useLeadOn(!page, () => leave(onGoHome));
  useBackPress(index > 0 ? onBack : onClose);

  return { page, index, answer, isSaving, onAnswer, onNext, onBack, onClose };
}
