import type { MODAL_NAME } from '#/constants/route-names';

import type { RatingMarqueeData } from './records';

declare module '#/services/navigation' {
  interface RouteParams {
    /**
     * `onBack` is called when the learner leaves with a button. Campaigns open the screen without parameters.
     */
    [MODAL_NAME.RATING_MARQUEE_SCREEN]:
      { data?: RatingMarqueeData; onBack?: () => void } | undefined;
  }
}
