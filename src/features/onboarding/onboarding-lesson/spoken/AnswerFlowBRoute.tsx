import { useState } from 'react';

import { Loading } from '#/components/loaders/Loading';
import { screen } from '#/components/screen';
import { useStayInApp } from '#/components/stay-in-app';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import type { SpokenQuestion } from '#/features/onboarding/first-questions/records';
import { postOnboarding } from '#/features/onboarding/first-questions/requests';
import { useLeadOn } from '#/hooks/lead-on';
import { replace } from '#/services/navigation';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import type { AnswerFeedback } from '../route-params';
import { OnboardAnswerScreenFlowB } from './OnboardAnswerScreenFlowB';
import { onboardingAnswers } from './onboarding-answers';
import { SKIPPED } from './skipped';

/** The last question of the onboarding, which the learner answers aloud. */
function AnswerFlowBRoute({ data = {} }: { data?: SpokenQuestion }) {
  const profile = useSelector(({ user }) => user.newProfile);
  const [post, isPosting] = useRequest(postOnboarding);
  const [feedback, setFeedback] = useState<AnswerFeedback>();
  useLeadOn(!!feedback, () => replace(SCREEN_NAME.RIGHT_ANSWER_SCREEN, { data: feedback }));
  useStayInApp();
  const { text, question_en, question_vi, audio_vi, audio_en, lesson_detail_id } = data;

  return (
    <>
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
      {isPosting && <Loading />}
    </>
  );
}

// `data` isn't required: without it there is no question, but the learner can still continue, and their
// earlier answers are sent.
export default screen(SCREEN_NAME.ONBOARD_ANSWER_FLOW_B, AnswerFlowBRoute, ['from_onboard']);
