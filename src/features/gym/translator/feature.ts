/*
 * Registers the translator's screen, importing its module only when the loader runs.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const translator: Feature = {
  screens: {
    [SCREEN_NAME.VIETNAM_ENGLISH_SCREEN]: () => import('./VietnameseEnglishScreen'),
  },
};
