import type { Feature } from '#/services/feature';

import { bucketSaga } from './store/worker';

export const lessonSets: Feature = {
  worker: bucketSaga,
  screens: {},
  overlays: [],
};
