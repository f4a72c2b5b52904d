import type { Feature } from '#/services/feature';

import { reminderReducer, retentionReducer } from './store/slice';

export const retention: Feature = {
  slices: { retention: retentionReducer, reminder: reminderReducer },
};
