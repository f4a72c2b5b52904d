import type { SCREEN_NAME } from '#/constants/route-names';
import type { PracticeGptParams, PracticeOrigin } from '#/features/gym/review-talk/route-params';
import type { Id } from '#/utils/id';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN]: { data?: PracticeOrigin } | undefined;
    [SCREEN_NAME.LIST_PRACTICE_SCREEN]: { isNewFlow?: boolean } | undefined;
    [SCREEN_NAME.PRACTICE_SCREEN]: {
      data: { topic_id?: Id; dataPracticeGpt?: PracticeGptParams };
    };
    [SCREEN_NAME.USER_PRACTICE_ADD_EXP_SCREEN]: {
      topicId?: Id;
      turnPlay?: number;
      dataPracticeGpt?: PracticeGptParams;
    };
  }
}
