import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** A look back at the learner's year. */
export const yearReview: Feature = {
  screens: {
    [MODAL_NAME.MODAL_NEWYEAR]: () => import('./entry/ModalNewYear'),
    [MODAL_NAME.MODAL_GIFT_NEWYEAR]: () => import('./entry/ModalGiftNewYear'),
    [SCREEN_NAME.PARAMETER_LIST_SCREEN]: () => import('./look-back/ParameterListScreen'),
    [SCREEN_NAME.SUMMARY_NEW_YEAR_SCREEN]: () => import('./summary/SummaryNewYearScreen'),
  },
};
