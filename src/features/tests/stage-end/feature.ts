/*
 * Maps the two stage-end screens to dynamic imports, which run only when called.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const stageEnd: Feature = {
  screens: {
    [SCREEN_NAME.COMPLETE_ROUTE]: () => import('./screens/CompleteRoute'),
    [SCREEN_NAME.ROUTE_RATING]: () => import('./screens/RouteRating'),
  },
};
