import type { Feature } from '#/services/feature';

import { abReducer, levelReducer, stageReducer } from './store/slice';
import { levelSaga } from './store/worker';

export const learnFeed: Feature = {
  slices: { stage: stageReducer, level: levelReducer, ab: abReducer },
  worker: levelSaga,
};
