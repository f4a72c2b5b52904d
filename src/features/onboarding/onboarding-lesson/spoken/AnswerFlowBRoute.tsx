import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';

import { ScreenContent } from '#/components/ScreenContent';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeadOn } from '#/hooks/lead-on';
import { replace, type RouteParams } from '#/services/navigation';
import { postOnboarding } from '#/store/app-requests/actions';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import type { AnswerFeedback } from '../route-params';
import { OnboardAnswerScreenFlowB } from './OnboardAnswerScreenFlowB';
import { onboardingAnswers } from './onboarding-answers';
import { SKIPPED } from './skipped';

/** The last question of the onboarding that the server leads. */
export default function AnswerFlowBRoute() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'ONBOARD_ANSWER_FLOW_B'>>>();
  const profile = useSelector(({ user }) => user.newProfile);
  const [post, isPosting] = useRequest(postOnboarding);
  const [feedback, setFeedback] = useState<AnswerFeedback>();
  useLeadOn(!!feedback, () => replace(SCREEN_NAME.RIGHT_ANSWER_SCREEN, { data: feedback }));
  // Without its question the learner can still go on, and post what they have answered before.
  if (!params) return <ScreenContent isEmpty />;

  const { text, question_en, question_vi, audio_vi, audio_en, lesson_detail_id } =
    params.data ?? {};

  return (
    <OnboardAnswerScreenFlowB
      line={text}
      sentence={question_en}
      translation={question_vi}
      introAudio={audio_vi}
      questionAudio={audio_en}
      ids={{ lesson_detail_id }}
      onFeedback={setFeedback}
      onSkip={(words) => {
        if (isPosting) return;
        post({
          data: onboardingAnswers(profile, words || undefined),
          onSuccess: () => setFeedback(SKIPPED),
          onFail: showFailure,
        });
      }}
    />
  );
}
