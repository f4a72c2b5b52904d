import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';
import { worker } from '#/store/requests';

import { branchReducer } from './learning/branches';
import { learnWordSaga } from './learning/worker';
import { handOverSlices } from './store/hand-overs';
import { roadSlices } from './store/slice';
import { roadSaga } from './store/worker';

export const learnFeed: Feature = {
  slices: { ...roadSlices, ...handOverSlices, branch: branchReducer },
  worker: worker(learnWordSaga, roadSaga),
  screens: {
    [SCREEN_NAME.TRANSITION_SCREEN]: () => import('./screens/TransitionScreen'),
  },
};
