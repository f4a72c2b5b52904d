import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const profile: Feature = {
  screens: { [SCREEN_NAME.PROFILE_SCREEN]: () => import('./screens/ProfileTab') },
};
