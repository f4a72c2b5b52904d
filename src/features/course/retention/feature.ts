import type { Feature } from '#/services/feature';

import { reminderReducer, summaryReducer } from './store/slice';

export const retention: Feature = {
  slices: { retention: summaryReducer, reminder: reminderReducer },
};
