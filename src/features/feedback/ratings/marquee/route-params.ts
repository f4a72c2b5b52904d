import type { MODAL_NAME } from '#/constants/route-names';

import type { RatingMarqueeData } from './records';

declare module '#/services/navigation' {
  interface RouteParams {
    /** `onBack` runs when the learner leaves by a button. A campaign can open it without parameters. */
    [MODAL_NAME.RATING_MARQUEE_SCREEN]:
      { data?: RatingMarqueeData; onBack?: () => void } | undefined;
  }
}
