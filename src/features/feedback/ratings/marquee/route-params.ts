import type { MODAL_NAME } from '#/constants/route-names';

import type { RatingMarqueeData } from './records';

declare module '#/services/navigation' {
  interface RouteParams {
    /**
     * `onBack` is called when the learner leaves with a button. Without `data`, for example when a campaign
     * has opened the screen, the learner is led home.
     */
    [MODAL_NAME.RATING_MARQUEE_SCREEN]:
      { data?: RatingMarqueeData; onBack?: () => void } | undefined;
  }
}
