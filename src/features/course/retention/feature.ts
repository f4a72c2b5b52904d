import type { Feature } from '#/services/feature';

import { reminderReducer, summaryReducer } from './store/slice';
import { retentionSaga } from './store/worker';

export const retention: Feature = {
  slices: { retention: summaryReducer, reminder: reminderReducer },
  worker: retentionSaga,
};
