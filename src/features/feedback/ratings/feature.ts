import type { Feature } from '#/services/feature';

import { ratingReducer } from './store/slice';
import { ratingSaga } from './store/worker';

export const ratings: Feature = { slices: { rating: ratingReducer }, worker: ratingSaga };
