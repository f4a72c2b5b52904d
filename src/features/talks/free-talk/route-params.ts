import type { SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { Id } from '#/utils/id';

import type { PracticeItem } from './conversation';

export interface FreeTalkScreenParams extends OfPlan {
  lesson_detail_id?: Id;
  lesson_id?: Id;
  turnPlay?: number;
  /** Called when the learner has finished the talk. */
  toNextModule?: () => void;
  /** Whether the talk is a step of an onboarding lesson. Analytics then record that it was opened. */
  isOnboardFlow?: boolean;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.FREE_TALK_SCREEN]: FreeTalkScreenParams;
    /** `onConfirm` is called when the learner has practised the word and the screen has closed. */
    [SCREEN_NAME.CHECK_PRONUNCIATION_SCREEN]:
      { data?: PracticeItem; onConfirm?: () => void } | undefined;
  }
}
