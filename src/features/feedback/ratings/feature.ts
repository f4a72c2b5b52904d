import type { Feature } from '#/services/feature';

import { ratingReducer } from './store/slice';

export const ratings: Feature = { slices: { rating: ratingReducer } };
