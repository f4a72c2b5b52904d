import type { Feature } from '#/services/feature';

import { gymReducer, screenLearningReducer } from './slice';
import { gymSaga } from './worker';

export const studyRequests: Feature = {
  slices: { gym: gymReducer, screenLearning: screenLearningReducer },
  worker: gymSaga,
};
