import type { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import type { SpokenQuestion } from '#/features/onboarding/first-questions/records';

import type { RoadmapIntro } from './showing/IntroduceScreen';
import type { TopicIntro } from './showing/StartOnboardScreen';
import type { StepScreenParams } from './step-screen';

/** The server's word on a spoken answer. */
export interface AnswerFeedback {
  title?: string;
  /** With markup. */
  description?: string;
  text_answer?: string;
}

/** A campaign can open these without parameters. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.ONBOARD_ANSWER_FLOW_B]:
      { data?: SpokenQuestion; from_onboard?: boolean } | undefined;
    /** With `onNext` it is part of a lesson, which goes on with that. */
    [SCREEN_NAME.RIGHT_ANSWER_SCREEN]: { data?: AnswerFeedback; onNext?: () => void } | undefined;
    [SCREEN_NAME.START_ONBOARD_SCREEN]: StepScreenParams<TopicIntro> | undefined;
    [SCREEN_NAME.INTRODUCE_SCREEN]: StepScreenParams<RoadmapIntro> | undefined;
    /** The description may hold markup. */
    [MODAL_NAME.CHANGE_POST_SCREEN]:
      StepScreenParams<{ title: string; description: string }> | undefined;
  }
}
