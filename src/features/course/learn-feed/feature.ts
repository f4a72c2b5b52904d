import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { branchReducer } from './store/branches';
import { handOverSlices } from './store/hand-overs';
import { roadSlices } from './store/slice';

export const learnFeed: Feature = {
  slices: { ...roadSlices, ...handOverSlices, branch: branchReducer },
  screens: {
    [SCREEN_NAME.TRANSITION_SCREEN]: () => import('./screens/TransitionScreen'),
  },
};
