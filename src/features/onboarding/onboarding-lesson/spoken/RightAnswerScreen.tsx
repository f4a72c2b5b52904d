import { useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { ScreenContent } from '#/components/ScreenContent';
import { SuccessScreen } from '#/components/success/SuccessScreen';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { WIDGET_NAME } from '#/constants/tracking';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { goBack, replace, type RouteParams } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { postOnboarding } from '#/store/app-requests/actions';
import type { LearningPathResult } from '#/store/app-requests/onboarding';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import { onboardingAnswers } from './onboarding-answers';

/** The server's word on a spoken answer. A lesson goes on from here; else the road is built. */
export default function RightAnswerScreen() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'RIGHT_ANSWER_SCREEN'>>>();
  const profile = useSelector(({ user }) => user.newProfile);
  const [post, isPosting] = useRequest(postOnboarding);
  const [path, setPath] = useState<{ data?: LearningPathResult }>();
  useLeadOn(!!path, () => replace(SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN, path));
  useEffect(() => trackingScreen(SCREEN_TRACKING.ONBOARDING_RESULT), []);

  const goOnWithLesson = useLeaveOnce((onNext: () => void) => {
    // A lesson moves only while it is in front.
    goBack();
    onNext();
  });

  if (!params?.data) return <ScreenContent isEmpty />;
  const { data, onNext } = params;

  function startLearning() {
    trackPress(SCREEN_TRACKING.ONBOARDING_RESULT, WIDGET_NAME.START_LEARNING);
    if (onNext) return goOnWithLesson(onNext);
    // Another post would put the reply off: on a slow line impatience must not cost time.
    if (isPosting || path) return;
    post({
      data: onboardingAnswers(profile, data?.text_answer),
      onSuccess: (result) => setPath({ data: result }),
      onFail: showFailure,
    });
  }

  return (
    <SuccessScreen
      title={data.title}
      description={data.description}
      wayOn="Bắt đầu ngay"
      onPress={startLearning}
    />
  );
}
