import { MODAL_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** The survey after a talk. The server chooses its pages. */
export const satisfactionSurvey: Feature = {
  screens: {
    [MODAL_NAME.SATISFACTION_SURVEY_V2_SCREEN]: () => import('./SatisfactionSurveyV2Screen'),
    [MODAL_NAME.FINISH_SATISFACTION_SURVEY]: () => import('./FinishSatisfactionSurvey'),
  },
};
