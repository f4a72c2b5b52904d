import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { settingReducer } from './store/slice';

export const feedback: Feature = {
  slices: { setting: settingReducer },
  screens: {
    [SCREEN_NAME.COMMENT_SCREEN]: () => import('./comment/CommentScreen'),
    [SCREEN_NAME.SURVEY_LEARN_SCREEN]: () => import('./hosted-form/SurveyLearnScreen'),
    [SCREEN_NAME.SURVEY_WEB_SCREEN]: () => import('./hosted-form/SurveyWebScreen'),
  },
  popups: () => import('./PopupSurvey'),
};
