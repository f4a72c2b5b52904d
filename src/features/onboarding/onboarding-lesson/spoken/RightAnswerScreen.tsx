import { useEffect, useState } from 'react';

import { screen } from '#/components/screen';
import { useStayInApp } from '#/components/stay-in-app';
import { SuccessScreen } from '#/components/success/SuccessScreen';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { WIDGET_NAME } from '#/constants/tracking';
import type { LearningPathResult } from '#/features/onboarding/first-questions/records';
import { postOnboarding } from '#/features/onboarding/first-questions/requests';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { goBack, replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import type { AnswerFeedback } from '../route-params';
import { onboardingAnswers } from './onboarding-answers';

interface Props {
  data: AnswerFeedback;
  onNext?: () => void;
}

/**
 * Shows the server's comment on a spoken answer. Inside a lesson, the button continues that lesson. In the
 * onboarding, it sends all answers, and the learning path follows.
 */
function RightAnswerScreen({ data, onNext }: Props) {
  const profile = useSelector(({ user }) => user.newProfile);
  const [post, isPosting] = useRequest(postOnboarding);
  const [path, setPath] = useState<{ data?: LearningPathResult }>();
  useLeadOn(!!path, () => replace(SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN, path));
  useStayInApp();
  useEffect(() => trackingScreen(SCREEN_TRACKING.ONBOARDING_RESULT), []);

  const goOnWithLesson = useLeaveOnce(() => {
    // This screen closes first, because a lesson continues only while it is in front.
    goBack();
    onNext?.();
  });

  function startLearning() {
    trackPress(SCREEN_TRACKING.ONBOARDING_RESULT, WIDGET_NAME.START_LEARNING);
    if (onNext) return goOnWithLesson();
    // A second post would replace the first, so a learner who presses again would wait even longer.
    if (isPosting || path) return;
    post({
      data: onboardingAnswers(profile, data.text_answer),
      onSuccess: (result) => setPath({ data: result }),
      onFail: showFailure,
    });
  }

  return (
    <SuccessScreen
      title={data.title}
      description={data.description}
      wayOn="Bắt đầu ngay"
      isBusy={isPosting}
      onPress={startLearning}
    />
  );
}

export default screen(SCREEN_NAME.RIGHT_ANSWER_SCREEN, RightAnswerScreen, ['data']);
