import type { SCREEN_NAME } from '#/constants/route-names';
import type { SpokenQuestion } from '#/store/app-requests/onboarding';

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
  }
}
