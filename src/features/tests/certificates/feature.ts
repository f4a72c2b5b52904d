import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const certificates: Feature = {
  screens: {
    [SCREEN_NAME.CONGRATULATIONS_SCREEN]: () => import('./screens/CongratulationsScreen'),
  },
};
