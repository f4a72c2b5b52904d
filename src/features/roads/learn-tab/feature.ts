/*
 * Registers the Learn tab's home screen and imports it on demand.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const learnTab: Feature = {
  screens: { [SCREEN_NAME.HOME_SCREEN]: () => import('./HomeScreen') },
};
