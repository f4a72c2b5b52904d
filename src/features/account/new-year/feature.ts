import type { Feature } from '#/services/feature';

import { newYearReducer } from './store/slice';

export const newYear: Feature = {
  slices: { newYear2024: newYearReducer },
};
