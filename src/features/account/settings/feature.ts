/*
 * Maps the settings routes to dynamic imports, so a screen's module is requested when its loader
 * is called.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const settings: Feature = {
  screens: {
    [SCREEN_NAME.SETTING_SCREEN]: () => import('./screens/SettingScreen'),
    [SCREEN_NAME.EDIT_PROFILE_SCREEN]: () => import('./screens/EditProfileScreen'),
    [SCREEN_NAME.EDIT_PASSWORD_SCREEN]: () => import('./screens/EditPasswordScreen'),
  },
};
