import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** The map of the vocabulary road's stages. */
export const stageMap: Feature = {
  screens: {
    [SCREEN_NAME.MAPS_SCREEN]: () => import('./Maps'),
  },
};
