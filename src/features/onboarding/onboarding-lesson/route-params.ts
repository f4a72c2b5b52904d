import type { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import type { SpokenQuestion } from '#/features/onboarding/first-questions/records';

import type { RoadmapIntro } from './showing/IntroduceScreen';
import type { TopicIntro } from './showing/StartOnboardScreen';
import type { StepScreenParams } from './step-screen';

/** The server's comment on a spoken answer. */
export interface AnswerFeedback {
  title?: string;
  /** May contain markup. */
  description?: string;
  text_answer?: string;
}

/** All parameters are optional, because a campaign can open these screens without any. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.ONBOARD_ANSWER_FLOW_B]:
      { data?: SpokenQuestion; from_onboard?: boolean } | undefined;
    /** If `onNext` is set, the screen is part of a lesson, and `onNext` continues that lesson. */
    [SCREEN_NAME.RIGHT_ANSWER_SCREEN]: { data?: AnswerFeedback; onNext?: () => void } | undefined;
    [SCREEN_NAME.START_ONBOARD_SCREEN]: StepScreenParams<TopicIntro> | undefined;
    [SCREEN_NAME.INTRODUCE_SCREEN]: StepScreenParams<RoadmapIntro> | undefined;
    /** The description may contain markup. */
    [MODAL_NAME.CHANGE_POST_SCREEN]:
      StepScreenParams<{ title: string; description: string }> | undefined;
  }
}
