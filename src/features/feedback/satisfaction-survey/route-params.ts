import type { MODAL_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

import type { SatisfactionSurvey } from './records';

/** The parameters may be missing, because campaigns open these screens without any. */
declare module '#/services/navigation' {
  interface RouteParams {
    /** `lessonId` is the lesson that the questions are about. */
    [MODAL_NAME.SATISFACTION_SURVEY_V2_SCREEN]: { lessonId?: Id } | undefined;
    [MODAL_NAME.FINISH_SATISFACTION_SURVEY]:
      { data?: Omit<SatisfactionSurvey, 'screens'> } | undefined;
  }
}
