import type { SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { Id } from '#/utils/id';

import type { PracticeItem } from './conversation';

export interface FreeTalkScreenParams extends OfPlan {
  lesson_detail_id?: Id;
  lesson_id?: Id;
  turnPlay?: number;
  /** The learner has finished the talk. */
  toNextModule?: () => void;
  /** Counts only for a talk that is a lesson's step. */
  isOnboardFlow?: boolean;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.FREE_TALK_SCREEN]: FreeTalkScreenParams;
    /** `onConfirm` runs when the word has been practised, and the screen has gone. */
    [SCREEN_NAME.CHECK_PRONUNCIATION_SCREEN]:
      { data?: PracticeItem; onConfirm?: () => void } | undefined;
  }
}
