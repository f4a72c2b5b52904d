import type { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';

import type { GiftTopicPopupData, YearEndReview } from './records';

declare module '#/services/navigation' {
  interface RouteParams {
    /** `widget_name` tells analytics where the learner has opened the review. */
    [MODAL_NAME.MODAL_NEWYEAR]: { widget_name: string };
    [MODAL_NAME.MODAL_GIFT_NEWYEAR]: { data?: GiftTopicPopupData };
    [SCREEN_NAME.PARAMETER_LIST_SCREEN]: { data: YearEndReview };
    [SCREEN_NAME.SUMMARY_NEW_YEAR_SCREEN]: { data: YearEndReview };
  }
}
