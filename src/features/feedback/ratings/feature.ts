/*
 * Registers the rating reducer and the marquee screen, whose module loads through a dynamic
 * import.
 */
import { MODAL_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { ratingReducer } from './store/slice';

export const ratings: Feature = {
  slices: { rating: ratingReducer },
  screens: { [MODAL_NAME.RATING_MARQUEE_SCREEN]: () => import('./marquee/RatingMarquee') },
};
