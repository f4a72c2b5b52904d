import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const gym: Feature = {
  screens: { [SCREEN_NAME.GYM_SCREEN]: () => import('./hub/GymScreen') },
};
