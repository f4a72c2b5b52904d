import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** The vocabulary road as a map of its stages. */
export const stageMap: Feature = {
  screens: {
    [SCREEN_NAME.MAPS_SCREEN]: () => import('./Maps'),
  },
};
